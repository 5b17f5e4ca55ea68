import type { SeedAddress, SeedCard } from './seed/customer.ts';

/** The ids of the customer's default delivery address, billing address and card. */
export interface Defaults {
  shipping: number | undefined;
  billing: number | undefined;
  card: number | undefined;
}

interface Saved {
  id: number;
}

interface SavedForOrders {
  addresses: SeedAddress[];
  cards: SeedCard[];
  defaults: Defaults;
}

/** A pick-up store can't be the billing address. */
const canBeBilled = ({ holdLocationCarrier }: SeedAddress) => !holdLocationCarrier;

/** If there is no default address or card, such as after its removal, makes the first suitable one the default. */
export function renewDefaults({ addresses, cards, defaults }: SavedForOrders): void {
  const keepOrFirst = (saved: Saved[], id: number | undefined) =>
    (saved.find((each) => each.id === id) ?? saved[0])?.id;
  defaults.shipping = keepOrFirst(addresses, defaults.shipping);
  defaults.billing = keepOrFirst(addresses.filter(canBeBilled), defaults.billing);
  defaults.card = keepOrFirst(cards, defaults.card);
}

/** Returns false if there is no address or card with this id. */
export function removeSaved(saved: Saved[], id: string | null): boolean {
  const index = saved.findIndex((each) => String(each.id) === id);
  if (index >= 0) saved.splice(index, 1);
  return index >= 0;
}
