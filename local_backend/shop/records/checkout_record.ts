import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { arrivalOf, deliveryInstructions, deliveryOf } from '../delivery.ts';
import { addressRecord } from './address_record.ts';
import { cartRecord } from './cart_record.ts';

const dayAndMonth = new Intl.DateTimeFormat('en-GB', {
  weekday: 'long',
  day: 'numeric',
  month: 'long',
  timeZone: 'UTC',
});

export function checkoutRecord(customer: CustomerState, catalogue: Catalogue) {
  const { address, offered } = deliveryOf(customer);
  return {
    addresses: customer.addresses.map((each) => addressRecord(each, customer)),
    cards: customer.cards.map(({ id, description, expiryDate }) => ({
      id,
      description,
      expiryDate,
    })),
    cart: cartRecord(customer, catalogue),
    checkoutMessages:
      address?.region === 'Highland'
        ? ['Our van goes to the Highlands once a week, so this takes a little longer.']
        : [],
    instructions: deliveryInstructions,
    options: offered.map((method) => {
      const deliveryDate = arrivalOf(method);
      const { surcharge } = method;
      const price = surcharge > 0 ? ` (£${surcharge.toFixed(2)} more)` : '';
      return {
        code: method.code,
        deliveryDate,
        description: `${dayAndMonth.format(deliveryDate)}${price}`,
        free: surcharge === 0,
        methodDescription: method.name,
        shipmentMethod: { price: surcharge },
        carrier: 'Red Van',
      };
    }),
    threeDSecureSettings: {
      allowUnenrolled: false,
      challengeOption: 'automatic',
      enabled: customer.needsCardCheck,
      version: 2.2,
    },
  };
}
