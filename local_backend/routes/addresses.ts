import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { addressRecord } from '../shop/records/address_record.ts';
import { renewDefaults, removeSaved } from '../shop/saved_for_orders.ts';
import { counties, countries } from '../shop/seed/regions.ts';

const unknownAddress = refused(404, 'There is no such address.');

export const addressRoutes = [
  route('GET', 'customer/addresses', ({ query, customer }) => {
    const hidesStores = query.get('hideHalAddresses') === 'true';
    const shown = customer.addresses.filter((each) => !hidesStores || !each.holdLocationCarrier);
    return shown.length > 0
      ? ok({ addresses: shown.map((each) => addressRecord(each, customer)) })
      : refused(404, 'There are no addresses yet.');
  }),

  route('GET', 'customer/address/countriesandstates', ({ customer }) =>
    ok({
      countries,
      country: customer.details.defaultStateCode === 'UK' ? 'United Kingdom' : null,
      states: counties,
    }),
  ),

  route('POST', 'customer/address/add', ({ query, customer, shop }) => {
    const text = (name: string) => query.get(name)?.trim() ?? '';
    const address = {
      id: shop.nextSavedId(),
      addressee: text('addressee'),
      line1: text('line1'),
      line2: text('line2'),
      city: text('city'),
      region: text('region'),
      postcode: text('postcode').toUpperCase(),
      country: text('country'),
    };
    if (!address.addressee || !address.line1 || !address.city) {
      return refused(900, 'Please tell us who lives there, and where it is.');
    }
    if (!counties.some(({ stateCode }) => stateCode === address.region)) {
      return refused(900, 'We don’t deliver to that county.');
    }
    if (!countries.some(({ name }) => name === address.country)) {
      return refused(900, 'We don’t deliver to that country.');
    }
    if (!/^[A-Z0-9]{2,4} ?[A-Z0-9]{3,4}$/.test(address.postcode)) {
      return refused(900, 'Please check the postcode.');
    }
    customer.addresses.push(address);
    renewDefaults(customer);
    return ok();
  }),

  route('POST', 'customer/remove_address', ({ query, customer }) => {
    const address = customer.addresses.find(({ id }) => String(id) === query.get('addressId'));
    if (address && addressRecord(address, customer).isLinkedToSubscription) {
      return refused(400, 'Your subscriptions still use this address.');
    }
    if (!removeSaved(customer.addresses, query.get('addressId'))) return unknownAddress;
    renewDefaults(customer);
    return ok();
  }),

  ...(['shipping', 'billing'] as const).map((purpose) =>
    route('POST', `customer/set_default_${purpose}_address`, ({ query, customer }) => {
      const chosen = customer.addresses.find(({ id }) => String(id) === query.get('addressId'));
      if (!chosen) return unknownAddress;
      customer.defaults[purpose] = chosen.id;
      if (purpose === 'shipping') customer.chosenAddressId = undefined;
      return ok();
    }),
  ),
];
