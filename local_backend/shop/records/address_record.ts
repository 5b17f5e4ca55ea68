import type { CustomerState } from '../customer_state.ts';
import { deliveryInstructions } from '../delivery.ts';
import type { SeedAddress } from '../seed/customer.ts';
import { linkedSubscriptions } from './linked_subscriptions.ts';

export function addressRecord(address: SeedAddress, customer: CustomerState) {
  const { addresses, defaults } = customer;
  const { deliveryInstructionId } = address;
  return {
    ...address,
    defaultAddress: address === addresses[0],
    defaultBilling: address.id === defaults.billing,
    defaultShipping: address.id === defaults.shipping,
    deliveryInstructionValue: deliveryInstructions.find(({ id }) => id === deliveryInstructionId)
      ?.value,
    ...linkedSubscriptions(customer, ({ billAddressId, nextCase, shipAddressId }) =>
      [
        billAddressId,
        shipAddressId,
        nextCase.billingAddressId,
        nextCase.shippingAddressId,
      ].includes(address.id),
    ),
  };
}

export const addressLine = (address: SeedAddress): string =>
  ['company', 'line1', 'line2', 'city', 'region', 'postcode', 'country']
    .flatMap((part) => address[part as 'line1'] || [])
    .join(', ');
