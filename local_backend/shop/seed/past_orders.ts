import { basketTotals } from '../basket_totals.ts';
import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../orders.ts';
import { daysFromNow } from '../records/dates.ts';

/** An order of some weeks ago, for customers who are not new. */
export function pastOrders(customer: CustomerState, catalogue: Catalogue): PlacedOrder[] {
  const [address] = customer.addresses;
  const item = catalogue.byUrl('wine-liked');
  if (!address || !item) return [];
  const lines = [{ item, quantity: 6, unitPrice: customer.priceOf(item) }];
  const buyer = { accountBalance: 0, voucherBalance: 0, priceName: customer.priceName };
  return [
    {
      id: customer.details.id * 10 + 3,
      placedAt: daysFromNow(-26),
      status: 'delivered',
      lines,
      totals: basketTotals(lines, buyer),
      shippedTo: address,
      billedTo: address,
      arrivesOn: daysFromNow(-23),
    },
  ];
}
