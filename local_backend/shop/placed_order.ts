import type { basketTotals } from './basket_totals.ts';
import type { SeedAddress } from './seed/customer.ts';
import type { Item } from './seed/item.ts';

export interface PlacedOrder {
  /** Missing if the shop has only reserved the order, and reviews it before charging the card. */
  id?: number;
  placedAt: number;
  status: string;
  lines: { item: Item; quantity: number; unitPrice: number }[];
  totals: ReturnType<typeof basketTotals>;
  shippedTo: SeedAddress;
  billedTo: SeedAddress;
  /** The address for pre-orders, which can differ from `shippedTo`. */
  preordersTo?: SeedAddress;
  arrivesOn?: number;
  instruction?: string;
  note?: string;
  /** Tracking numbers of the parcels that have been sent. */
  parcels?: string[];
  /** Set for the first case of a subscription. Customers who aren't members also pay the members' price for it. */
  hasMemberPrices?: true;
}
