import type { CustomerState } from './customer_state.ts';
import type { SeedAddress } from './seed/customer.ts';

/** What is chosen for an order unless the customer says otherwise, by its id. */
export interface Defaults {
  shipping: number | undefined;
  billing: number | undefined;
  card: number | undefined;
}

interface Saved {
  id: number;
}

/** Nobody is billed at a store. */
const canBeBilled = ({ holdLocationCarrier }: SeedAddress) => !holdLocationCarrier;

/** Whatever has no default, or one that is gone, takes the first that is there. */
export function renewDefaults({ addresses, cards, defaults }: CustomerState): void {
  const keepOrFirst = (saved: Saved[], id: number | undefined) =>
    (saved.find((each) => each.id === id) ?? saved[0])?.id;
  defaults.shipping = keepOrFirst(addresses, defaults.shipping);
  defaults.billing = keepOrFirst(addresses.filter(canBeBilled), defaults.billing);
  defaults.card = keepOrFirst(cards, defaults.card);
}

/** Whether there was something to take out. */
export function takeOut(saved: Saved[], id: string | null): boolean {
  const index = saved.findIndex((each) => String(each.id) === id);
  if (index >= 0) saved.splice(index, 1);
  return index >= 0;
}
