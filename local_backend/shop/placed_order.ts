import type { basketTotals } from './basket_totals.ts';
import type { SeedAddress } from './seed/customer.ts';
import type { Item } from './seed/item.ts';

export interface PlacedOrder {
  /** None while the order is only reserved. */
  id?: number;
  placedAt: number;
  status: string;
  lines: { item: Item; quantity: number; unitPrice: number }[];
  totals: ReturnType<typeof basketTotals>;
  shippedTo: SeedAddress;
  billedTo: SeedAddress;
  /** Cases that come later can go elsewhere. */
  preordersTo?: SeedAddress;
  arrivesOn?: number;
  instruction?: string;
  note?: string;
  /** The carrier's number of each parcel that has left. */
  parcels?: string[];
  /** Also for somebody who is no member. */
  hasMemberPrices?: true;
}
