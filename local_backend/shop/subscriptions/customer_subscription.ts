import type { Offer } from './offers.ts';

export interface CustomerSubscription {
  id: number;
  offer: Offer;
  /** The `urlString` of the reserved wine, or of the case that a club sends. */
  itemUrl?: string;
  /** The number of bottles in each case. */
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
  /** Simulates a response with an empty list of cancellation reasons ("none"), or without this list ("missing"). */
  reasonsToCancel?: 'none' | 'missing';
  isSkipped?: boolean;
  /**
   * Days from now until the next case is due. Skipping the case doesn't change this number, so that the skip can be
   * undone.
   */
  dueIn: number;
  nextCase: NextCase;
}

export interface NextCase {
  /**
   * Missing until the shop begins to prepare the case. `PENDING`: the shop is preparing it. `VISIBLE`: the customer can
   * see the wines and change the case. `LOCKED`: no more changes are possible.
   */
  state?: 'VISIBLE' | 'LOCKED' | 'PENDING';
  /** "S": the case is skipped. "P": the case is postponed. */
  statusCode?: 'S' | 'P';
  /** The first and the last possible day of delivery, in days from now. */
  arrivesIn?: [from: number, to: number];
  /** In days from now, like `postponedTo`. */
  canBePostponedTo?: number[];
  postponedTo?: number;
  price?: number;
  lines?: { url: string; quantity: number; isFree?: boolean }[];
  /** Tracking numbers, once the case has been sent. */
  parcels?: string[];
  /** The customer can't swap any bottle for another one. */
  hasNoSwaps?: boolean;
  /**
   * The id of the delivery address for the next case only. If missing, the subscription's own delivery address applies.
   */
  shippingAddressId?: number | undefined;
  /** The billing address of the next case only. */
  billingAddressId?: number | undefined;
  /** The card for the next case only. */
  creditCardId?: number | undefined;
  /** The shop hasn't planned this case yet, so the response says nothing about its delivery. */
  isUnplanned?: boolean;
}
