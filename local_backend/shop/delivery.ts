import { needsNoCase } from './basket.ts';
import type { CustomerState } from './customer_state.ts';
import { daysFromNow } from './records/dates.ts';
import type { SeedAddress } from './seed/customer.ts';

interface DeliveryMethod {
  code: string;
  name: string;
  transitDays: number;
  surcharge: number;
}

export const standardDelivery = {
  code: 'STANDARD',
  name: 'Standard delivery',
  transitDays: 3,
  surcharge: 0,
};

const methods: DeliveryMethod[] = [
  { code: 'NEXT_DAY', name: 'Next-day delivery', transitDays: 1, surcharge: 4.99 },
  standardDelivery,
  { code: 'LATER', name: 'A week later', transitDays: 10, surcharge: 0 },
];

/** Regions with only one delivery a week. */
const remoteRegions = ['Highland'];
export const isRemote = ({ region }: SeedAddress): boolean => remoteRegions.includes(region);
const remoteMethods = [{ ...standardDelivery, transitDays: 6 }];

export const deliveryInstructions = [
  { id: 1, value: 'Please ask for a signature', signatureOnly: true },
  { id: 2, value: 'Leave with a neighbour', signatureOnly: false },
  { id: 3, value: 'Leave in the porch', signatureOnly: false },
  { id: 4, value: 'Leave behind the bins', signatureOnly: false },
];

/** Returns where and how the customer's next order will be delivered, and the methods on offer. */
export function deliveryOf(customer: CustomerState) {
  const { addresses, stores, chosenAddressId, chosenMethod, defaults } = customer;
  const addressWith = (addressId: number | undefined) =>
    [...addresses, ...stores].find(({ id }) => id === addressId);
  const address = addressWith(chosenAddressId) ?? addressWith(defaults.shipping);
  const hasParcel = customer.basket.items().some((item) => !needsNoCase(item));
  const offered = !hasParcel ? [] : address && isRemote(address) ? remoteMethods : methods;
  const methodWith = (methodCode: string | undefined) =>
    offered.find(({ code }) => code === methodCode);
  const method = methodWith(chosenMethod) ?? methodWith(standardDelivery.code);
  return { address, offered, method };
}

/** Returns the day of delivery, which is never a Sunday. */
export function arrivalOf({ transitDays }: DeliveryMethod): number {
  const date = daysFromNow(transitDays);
  return new Date(date).getUTCDay() === 0 ? daysFromNow(transitDays + 1) : date;
}
