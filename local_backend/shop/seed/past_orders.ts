import { basketTotals, unitPrice } from '../basket_totals.ts';
import type { Catalogue } from '../catalogue.ts';
import type { PlacedOrder } from '../placed_order.ts';
import { daysFromNow } from '../records/dates.ts';
import type { CustomerDetails, SeedAddress } from './customer.ts';

const week = 7 * 24 * 60 * 60 * 1000;

/**
 * The customers whose latest order is still out for delivery, with the number of parcels that can be tracked. Other
 * customers have received all their orders.
 */
const parcelsOutForDelivery: Readonly<Record<string, number | undefined>> = {
  'emma-harding': 3,
  'margaret-pell': 1,
  'priya-nair': 0,
};

interface Buyer {
  readonly details: CustomerDetails;
  readonly addresses: readonly SeedAddress[];
  readonly priceProperty: 'sorvinPrice' | 'salePrice';
}

/** Returns a customer's orders in the seed data, latest first. */
export function pastOrders(customer: Buyer, catalogue: Catalogue): PlacedOrder[] {
  const { id, urlString } = customer.details;
  const [address] = customer.addresses;
  const { priceProperty } = customer;
  if (!address) return [];

  const order = (
    items: Record<string, number>,
    rest: Pick<PlacedOrder, 'id' | 'placedAt' | 'status' | 'arrivesOn' | 'parcels'>,
    voucherBalance = 0,
  ): PlacedOrder => {
    const lines = Object.entries(items).flatMap(([url, quantity]) => {
      const item = catalogue.byUrl(url);
      return item ? { item, quantity, unitPrice: unitPrice(item, priceProperty) } : [];
    });
    const buyer = { accountBalance: 0, voucherBalance, priceProperty };
    const totals = basketTotals(lines, buyer);
    return { ...rest, lines, totals, shippedTo: address, billedTo: address };
  };

  const delivered = order(
    { 'wine-liked': 6 },
    {
      id: id * 10 + 3,
      placedAt: daysFromNow(-26),
      status: 'delivered',
      arrivesOn: daysFromNow(-23),
    },
  );
  const parcelCount = parcelsOutForDelivery[urlString];
  if (parcelCount === undefined) return [delivered];
  const outForDelivery = order(
    { 'case-mixed': 2, 'marisol-vega-garnacha-2023': 6 },
    {
      id: id * 10 + 7,
      placedAt: daysFromNow(-2),
      status: 'is out for delivery.',
      arrivesOn: daysFromNow(0),
      parcels: Array.from({ length: parcelCount }, (_, index) => `${id * 10 + 7}-${index + 1}`),
    },
  );
  return [
    outForDelivery,
    ...(urlString === 'margaret-pell' ? unusualOrders(id, order) : []),
    delivered,
  ];
}

type Order = Pick<PlacedOrder, 'id' | 'placedAt' | 'status'>;

/**
 * Margaret Pell's unusual orders. One contains only pre-orders. The other was partly paid with a voucher, and contains
 * a product that the app hides. Neither has a delivery date.
 */
const unusualOrders = (
  customerId: number,
  order: (items: Record<string, number>, rest: Order, voucherBalance?: number) => PlacedOrder,
): PlacedOrder[] => [
  order(
    { 'case-pre-order': 1, 'case-pre-order-fizz': 2 },
    { id: customerId * 10 + 5, placedAt: daysFromNow(-12), status: 'received' },
  ),
  order(
    { 'wine-liked': 6, 'dummy-product': 1 },
    { id: customerId * 10 + 4, placedAt: daysFromNow(-19), status: 'picked' },
    15,
  ),
];

/** Returns `count` copies of the customer's oldest order. Each copy is a week older than the one before. */
export function olderOrders(orders: readonly PlacedOrder[], count: number): PlacedOrder[] {
  const oldest = orders.at(-1);
  if (oldest?.id === undefined) return [];
  const { id, placedAt, arrivesOn = placedAt } = oldest;
  return Array.from({ length: count }, (_, index) => {
    const ageDifference = (index + 1) * week;
    return {
      ...oldest,
      id: id - 10 * (index + 1),
      placedAt: placedAt - ageDifference,
      arrivesOn: arrivesOn - ageDifference,
    };
  });
}
