import { ok } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { addressRecord } from '../shop/records/address_record.ts';

export const addressRoutes = [
  route('GET', 'customer/addresses', ({ query, customer }) => {
    const hidesStores = query.get('hideHalAddresses') === 'true';
    const shown = customer.addresses.filter((each) => !hidesStores || !each.holdLocationCarrier);
    return ok({ addresses: shown.map((each) => addressRecord(each, customer)) });
  }),
];
