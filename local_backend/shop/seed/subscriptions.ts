import type { CustomerSubscription, NextCase } from '../subscriptions/customer_subscription.ts';
import { offerCalled, stelvo, wineCellaro } from '../subscriptions/offers.ts';
import { seedItems } from './items.ts';

const wines = (...urls: string[]) => urls.map((url) => ({ url, quantity: 2 }));

const dozen = wines(
  'wine-reservable',
  'wine-liked',
  'wine-competitors',
  'wine-one-price',
  'wine-liked-with-comment',
  'wine-film',
);
const fineSix = [
  { url: 'wine-one-left', quantity: 2 },
  { url: 'wine-fine', quantity: 1 },
  { url: 'wine-allergens', quantity: 2 },
  { url: 'wine-half-bottle', quantity: 1, isFree: true },
];

type Details = Partial<CustomerSubscription>;

const cellaro = (id: number, nextCase: NextCase, details: Details = {}): CustomerSubscription => ({
  id,
  offer: wineCellaro,
  quantity: 12,
  frequency: 2,
  pricePointId: 6,
  split: { 'Smooth Red': 5, 'Fruity Red': 3, 'Crisp White': 4 },
  dueIn: 24,
  nextCase,
  ...details,
});

const club = (
  id: number,
  code: string,
  nextCase: NextCase,
  details: Details = {},
): CustomerSubscription => {
  const offer = offerCalled(code);
  const { itemUrl } = offer;
  return {
    id,
    offer,
    ...(itemUrl !== undefined && { itemUrl }),
    quantity: offer.quantities[0]!,
    dueIn: 40,
    nextCase,
    ...details,
  };
};

/** Returns a subscription that reserves bottles of every new vintage of an item. */
function reservation(
  itemUrl: string,
  quantity: number,
  nextCase: NextCase,
  details: Details = {},
): CustomerSubscription {
  const item = seedItems.find(({ urlString }) => urlString === itemUrl);
  if (!item) throw new Error(`There is no item ${itemUrl}`);
  const id = 880_000 + item.productFamily.id;
  return {
    id,
    offer: stelvo,
    itemUrl,
    quantity,
    frequency: 12,
    dueIn: 190,
    nextCase,
    ...details,
  };
}

/** Each customer's subscriptions, by the customer's `urlString`. */
export const seedSubscriptions: Record<string, CustomerSubscription[]> = {
  'emma-harding': [
    cellaro(880_001, {}),
    club(
      880_002,
      'VELLARA',
      {
        state: 'VISIBLE',
        arrivesIn: [9, 13],
        canBePostponedTo: [37, 65, 93],
        lines: fineSix,
      },
      { setPrice: 164.5 },
    ),
    club(880_003, 'BRASKO', { state: 'LOCKED', arrivesIn: [3, 5], price: 127.49, lines: dozen }),
    club(880_004, 'FENWARD', {}, { isCancelled: true }),
    reservation('wine-reserved', 12, {
      statusCode: 'P',
      arrivesIn: [0, 1],
      price: 149.88,
      lines: [{ url: 'wine-reserved', quantity: 12 }],
      parcels: ['TVW-40418 1'],
    }),
    reservation('wine-liked-with-comment', 6, { isUnplanned: true }),
    reservation('wine-fine', 6, { state: 'PENDING', arrivesIn: [16, 20] }),
  ],

  // This customer's next cases are in many different states, such as skipped, postponed and already sent.
  'ravi-chandrasekaran': [
    cellaro(881_001, {
      state: 'VISIBLE',
      arrivesIn: [12, 16],
      canBePostponedTo: [40],
      price: 131.4,
      lines: [...dozen, { url: 'wine-liked', quantity: 1, isFree: true }],
      shippingAddressId: 310_720,
      billingAddressId: 310_711,
    }),
    cellaro(881_002, { state: 'PENDING', statusCode: 'S' }, { isSkipped: true, frequency: 1 }),
    club(881_003, 'VELLARA', { statusCode: 'S', state: 'PENDING' }, { setPrice: 164.5 }),
    club(881_004, 'VELLARA', {
      state: 'VISIBLE',
      statusCode: 'P',
      postponedTo: 47,
      lines: fineSix,
      canBePostponedTo: [47, 75],
    }),
    club(881_005, 'BRASKO', {
      state: 'LOCKED',
      parcels: ['TVW-51 1', 'TVW-51 2', 'TVW-51 3'],
      lines: dozen,
    }),
    club(881_006, 'TELMIRA', {}, { isSkipped: true }),
    reservation('wine-reservable', 18, {
      state: 'VISIBLE',
      arrivesIn: [6, 8],
      price: 251.82,
      lines: [{ url: 'wine-reservable', quantity: 18 }],
    }),
    reservation(
      'wine-without-maker',
      6,
      { state: 'VISIBLE', statusCode: 'S' },
      { isSkipped: true },
    ),
  ],

  'margaret-pell': [
    club(
      882_001,
      'VELLARA',
      { state: 'LOCKED', arrivesIn: [2, 4], lines: fineSix },
      { setPrice: 164.5 },
    ),
  ],

  // This customer can change nearly everything. The address is in Orkney, where the law allows at most 12 bottles every
  // 2 months.
  'hamish-rennie': [
    cellaro(
      884_001,
      {
        state: 'VISIBLE',
        arrivesIn: [11, 15],
        canBePostponedTo: [39, 67, 95],
        price: 118.2,
        lines: [...dozen.slice(0, 5), { url: 'wine-one-left', quantity: 1, isFree: true }],
      },
      // The customer has chosen the kinds of only 9 of the 10 bottles.
      { quantity: 10, split: { 'Smooth Red': 5, 'Crisp White': 4 } },
    ),
    club(
      884_002,
      'VELLARA',
      { state: 'VISIBLE', arrivesIn: [20, 24], lines: fineSix, hasNoSwaps: true },
      { setPrice: 164.5, reasonsToCancel: 'none' },
    ),
    reservation('wine-reservable', 6, {}, { reasonsToCancel: 'missing' }),
  ],

  // This customer has a subscription, but isn't a member. `split` is empty, so the shop chooses the kinds of wine.
  'priya-nair': [cellaro(883_001, {}, { quantity: 6, frequency: 3, split: {} })],
};
