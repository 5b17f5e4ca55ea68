import type { basketTotals } from './basket_totals.ts';
import type { SeedAddress } from './seed/customer.ts';
import type { Item } from './seed/item.ts';

export interface PlacedOrder {
  /** Missing if the shop reviews the order before it charges the card. */
  id?: number;
  placedAt: number;
  status: string;
  lines: { item: Item; quantity: number; unitPrice: number }[];
  totals: ReturnType<typeof basketTotals>;
  shippedTo: SeedAddress;
  billedTo: SeedAddress;
  /** The delivery address for the pre-orders in this order, which can differ from `shippedTo`. */
  preordersTo?: SeedAddress;
  arrivesOn?: number;
  instruction?: string;
  note?: string;
  /** Tracking numbers of the parcels that have been sent. */
  parcels?: string[];
  /** Set for the first case of a subscription: all customers pay the members' price for it. */
  hasMemberPrices?: true;
}
