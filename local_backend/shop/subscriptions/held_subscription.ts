import type { Offer } from './offers.ts';

export interface HeldSubscription {
  id: number;
  offer: Offer;
  /** The `urlString` of the reserved wine, or of the case that a club sends. */
  itemUrl?: string;
  /** Bottles per case. */
  quantity: number;
  /** The number of months between two cases. */
  frequency?: number;
  pricePointId?: number;
  setPrice?: number;
  /** The number of bottles of each kind of wine. */
  split?: Record<string, number>;
  shipAddressId?: number | undefined;
  /** The same as `shipAddressId` if missing. */
  billAddressId?: number | undefined;
  creditCardId?: number | undefined;
  isCancelled?: boolean;
  cancellation?: { reasonId: number; text?: unknown };
  /** Set to test a response with an empty list of reasons to cancel ("none"), or without the list ("missing"). */
  reasonsToCancel?: 'none' | 'missing';
  isSkipped?: boolean;
  /** When the next case is due, in days from now, like all days in `nextCase`. Skipping a case doesn't change this. */
  dueIn: number;
  nextCase: NextCase;
}

export interface NextCase {
  /**
   * `PENDING`: the shop is preparing the case. `VISIBLE`: the customer can see and change the wines. `LOCKED`: no more
   * changes are possible. Missing until the shop begins to prepare the case.
   */
  state?: 'VISIBLE' | 'LOCKED' | 'PENDING';
  /** "S": skipped. "P": postponed. */
  letter?: 'S' | 'P';
  /** The first and the last possible day of delivery. */
  arrivesIn?: [from: number, to: number];
  canBePostponedTo?: number[];
  postponedTo?: number;
  price?: number;
  lines?: { url: string; quantity: number; isFree?: boolean }[];
  /** Tracking numbers, once the case has been sent. */
  parcels?: string[];
  /** The customer can't swap any bottle for another one. */
  hasNoSwaps?: boolean;
  /**
   * These three are set once the next case has its own addresses and card. Changes of the subscription don't affect
   * them.
   */
  shippingAddressId?: number | undefined;
  billingAddressId?: number | undefined;
  creditCardId?: number | undefined;
  /** The shop hasn't planned this case yet, so the response says nothing about its delivery. */
  isUnplanned?: boolean;
}
