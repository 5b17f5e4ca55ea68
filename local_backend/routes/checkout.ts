import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { placeOrder } from '../shop/orders.ts';
import { checkoutRecord } from '../shop/records/checkout_record.ts';
import { orderPlacedRecord } from '../shop/records/order_record.ts';
import { addressRecord } from '../shop/records/address_record.ts';
import { storesNear } from '../shop/seed/stores.ts';

export const checkoutRoutes = [
  route('GET', 'cart/checkoutdetails', ({ query, customer, shop }) => {
    const addressId = query.get('addressId');
    if (addressId) customer.chosenAddressId = Number(addressId);
    customer.chosenMethod = query.get('shipMethodCode') ?? customer.chosenMethod;
    customer.basket.refresh();
    return ok(checkoutRecord(customer, shop.catalogue));
  }),

  route('GET', 'checkout/hold-locations', ({ query, customer }) => {
    const address = customer.addresses.find(
      ({ id }) => String(id) === query.get('shippingAddressId'),
    );
    const holdLocations = address ? storesNear(address) : [];
    return holdLocations.length > 0
      ? ok({
          shippingAddress: addressRecord(address!, customer),
          holdLocations: holdLocations.slice(0, Number(query.get('holdLocationLimit') ?? 50)),
        })
      : refused(404, 'There is no store nearby.', { holdLocations });
  }),

  route('POST', 'checkout/set-hold-location', ({ query, customer }) => {
    const text = (name: string) => query.get(name) ?? '';
    const recipient = customer.addresses.find(
      ({ id }) => String(id) === text('recipientAddressId'),
    );
    if (!recipient) return refused(400, 'Please choose who will collect the order.');
    const store = {
      id: 500_000 + customer.details.id * 10 + customer.stores.length,
      addressee: recipient.addressee,
      company: text('name'),
      line1: text('street1'),
      line2: text('street2'),
      city: text('city'),
      region: text('region'),
      postcode: text('postalCode'),
      country: text('country'),
      holdLocationCarrier: text('carrier'),
    };
    customer.stores.push(store);
    const { company: companyName, holdLocationCarrier: carrier, addressee: _, ...rest } = store;
    return ok({ holdLocation: { ...rest, companyName, carrier } });
  }),

  route('POST', 'secure/checkout/confirm-checkout', ({ query, customer, shop }) => {
    const order = placeOrder(customer, shop.catalogue, shop.nextOrderId(), query);
    const card = customer.cards.find(({ id }) => String(id) === query.get('creditCardId'));
    const [type = '', digits = ''] = (card?.description ?? '').split(/:\**:?/);
    return ok(orderPlacedRecord(order, customer, `${type} ending ${digits}`));
  }),
];
