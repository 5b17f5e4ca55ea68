/** A subscription that the shop offers. */
export interface Offer {
  id: number;
  code: string;
  name: string;
  /** The intervals from which the customer can choose, in months. Empty if `period` gives the interval as a text. */
  frequencies: number[];
  period?: string;
  /** The case sizes from which the customer can choose, in bottles. */
  quantities: number[];
  pricePoints?: {
    id: number;
    description: string;
    priceRangeStart: number;
    priceRangeEnd?: number;
  }[];
  /** The kinds of wine that a case can contain. The customer can choose the number of bottles of each kind. */
  kinds?: string[];
  /** The `urlString` of the case that a club sends. */
  itemUrl?: string;
  /** The id of the product family, for subscriptions without an item in the catalogue. */
  productFamilyId?: number;
  price?: number;
  /** The number of cases per year, for subscriptions with a `period`. 4 if missing. */
  cases?: number;
  /** The club's cases come without a free bottle, and their delivery isn't free. */
  hasNoExtras?: true;
  /** Set if the shop hasn't decided the terms yet, such as the price. */
  hasNoTerms?: true;
  allowPostpone: boolean;
  allowProductSwap: boolean;
  sorvinOnly?: true;
}

/** Days until a new subscriber's first regular case, for subscriptions with a `period`. */
export const nextBatchIn = 32;

const club = (id: number, code: string, name: string, price: number, itemUrl?: string): Offer => ({
  id,
  code,
  name,
  frequencies: [],
  period: '3 months',
  quantities: [12],
  price,
  ...(itemUrl !== undefined && { itemUrl }),
  allowPostpone: true,
  allowProductSwap: false,
});

export const stelvo: Offer = {
  id: 7,
  code: 'STELVO',
  name: 'Stelvo',
  frequencies: [12],
  quantities: [6, 12, 18],
  allowPostpone: true,
  allowProductSwap: false,
};

export const wineCellaro: Offer = {
  id: 3,
  code: 'WINE_CELLARO',
  name: 'WineCellaro',
  frequencies: [1, 2, 3],
  quantities: [6, 8, 10, 12, 15, 18],
  pricePoints: [
    { id: 5, description: '£7 to £10', priceRangeStart: 7, priceRangeEnd: 10 },
    { id: 6, description: '£10 to £12', priceRangeStart: 10, priceRangeEnd: 12 },
    { id: 7, description: '£12 to £15', priceRangeStart: 12, priceRangeEnd: 15 },
    { id: 8, description: '£15 to £25', priceRangeStart: 15, priceRangeEnd: 25 },
  ],
  kinds: [
    'Sparkling',
    'Rose',
    'Fruity Red',
    'Smooth Red',
    'Big Red',
    'Crisp White',
    'Fruity White',
    'Rich White',
    'Sweet White',
    'Dessert & Fortified',
  ],
  allowPostpone: true,
  allowProductSwap: true,
};

export const vellara: Offer = {
  id: 5,
  code: 'VELLARA',
  name: 'Vellara',
  frequencies: [],
  period: 'quarter',
  productFamilyId: 15_636,
  quantities: [6],
  allowPostpone: true,
  allowProductSwap: true,
};

export const offers: readonly Offer[] = [
  stelvo,
  wineCellaro,
  vellara,
  club(21, 'BRASKO', 'Brasko Twelve', 127.49, '12-bottle-brasko'),
  club(22, 'FENWARD', 'Fenward Case', 71.99, 'fenward-club-case'),
  club(23, 'VANTREL', 'Vantrel Club', 119.88),
  club(24, 'ORVANE', 'Orvane Club', 99.99),
  { ...club(25, 'TELMIRA', 'Telmira Club', 134.99), sorvinOnly: true },
  club(26, 'CORLISE', 'Corlise Club', 109.99),
  club(27, 'GALVERO', 'Galvero Club', 144.99),
  club(28, 'PELLIDUN', 'Pellidun Club', 89.99),
  club(29, 'QUORRIN', 'Big Christmas Box', 149.99),
  { ...club(31, 'TIRRELL', 'Tirrell Case', 94.99, 'tirrell-club-case'), cases: 1, period: 'year' },
  { ...club(32, 'ASHMERE', 'Ashmere Case', 79.99, 'ashmere-club-case'), hasNoExtras: true },
  { ...club(33, 'LOWICK', 'Lowick Case', 99.99, 'lowick-club-case'), hasNoTerms: true },
];

export function offerCalled(code: string): Offer {
  const offer = offers.find((each) => each.code === code);
  if (!offer) throw new Error(`There is no subscription ${code}`);
  return offer;
}
