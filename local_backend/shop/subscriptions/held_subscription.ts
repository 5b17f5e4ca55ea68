import type { Offer } from './offers.ts';

/** A subscription of one customer. */
export interface HeldSubscription {
  id: number;
  offer: Offer;
  /** The wine that is put aside, or the case that a club sends. */
  itemUrl?: string;
  /** Bottles in a case. */
  quantity: number;
  /** Months between two cases. */
  frequency?: number;
  pricePointId?: number;
  setPrice?: number;
  /** Bottles of each kind of wine. */
  split?: Record<string, number>;
  shipAddressId?: number | undefined;
  /** The same, unless the customer has chosen another one. */
  billAddressId?: number | undefined;
  creditCardId?: number | undefined;
  isCancelled?: boolean;
  cancellation?: { reasonId: number; text?: unknown };
  /** Some back ends have no reasons to offer, and some leave them out. */
  reasonsToCancel?: 'none' | 'missing';
  isSkipped?: boolean;
  /** In days from now, as are all days below. A skipped case keeps it. */
  dueIn: number;
  nextCase: NextCase;
}

export interface NextCase {
  /** None while nobody has begun to put the cases together. */
  state?: 'VISIBLE' | 'LOCKED' | 'PENDING';
  /** "S" when this case is skipped, "P" when it is postponed. */
  letter?: 'S' | 'P';
  /** The first and the last day on which it may arrive. */
  arrivesIn?: [from: number, to: number];
  canBePostponedTo?: number[];
  postponedTo?: number;
  price?: number;
  lines?: { url: string; quantity: number; isFree?: boolean }[];
  /** Their numbers, once they are on their way. */
  parcels?: string[];
  /** Nothing can take the place of a bottle. */
  hasNoSwaps?: boolean;
  /** Goes elsewhere than the cases after it, or is paid in another way. */
  shippingAddressId?: number | undefined;
  billingAddressId?: number | undefined;
  creditCardId?: number | undefined;
  /** It has no place among the next cases yet. */
  isUnplanned?: boolean;
}
