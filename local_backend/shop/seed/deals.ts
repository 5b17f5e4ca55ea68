/** A group deal: a cheap case that is only sold if it gets enough bids. */
export interface SeedDeal {
  id: number;
  /** The `urlString` of a case in the catalogue. The deal sells the bottles of this case. */
  caseUrl: string;
  /** Set if the case has another name in this deal. */
  name?: string;
  maker?: [name: string, urlString: string];
  price: number;
  marketPrice: number;
  minimumCases: number;
  maximumCases: number;
  /** The number of bids so far, by all customers. */
  bids: number;
  startsInDays: number;
  endsInDays: number;
  arrivesInDays?: number;
  onePerCustomer?: boolean;
  sellingPoints: string[];
}

const hours = (count: number) => count / 24;

const usualPoints = [
  'A price that no shop can match',
  'Nothing to pay if the deal falls through',
  'Money back on any bottle that you don’t love',
];

/** One deal for each state that the app can show. */
export const seedDeals = {
  belowMinimum: {
    id: 640,
    caseUrl: 'case-group-deal',
    price: 94.5,
    marketPrice: 167.88,
    minimumCases: 200,
    maximumCases: 400,
    bids: 189,
    startsInDays: -4,
    endsInDays: 2 + hours(3.1),
    arrivesInDays: 45,
    sellingPoints: usualPoints,
  },
  aboveMinimum: {
    id: 641,
    caseUrl: 'case-reds',
    price: 79,
    marketPrice: 143.88,
    minimumCases: 50,
    maximumCases: 200,
    bids: 121,
    startsInDays: -6,
    endsInDays: hours(5.4),
    arrivesInDays: 20,
    sellingPoints: ['Reds for every evening of the week', ...usualPoints.slice(1)],
  },
  /** The minimum number of cases is 3% of the maximum. Tests a progress bar that marks the minimum near its start. */
  onePerCustomer: {
    id: 642,
    caseUrl: 'case-3-pack',
    price: 31,
    marketPrice: 52.5,
    minimumCases: 12,
    maximumCases: 400,
    bids: 5,
    startsInDays: -1,
    endsInDays: 9,
    arrivesInDays: 30,
    onePerCustomer: true,
    sellingPoints: ['Three mountains, <b>one</b> box for each of you', ...usualPoints.slice(1)],
  },
  /** The minimum number of cases is 97% of the maximum. Tests a progress bar that marks the minimum near its end. */
  toCome: {
    id: 643,
    caseUrl: 'case-special-delivery',
    price: 62,
    marketPrice: 98,
    minimumCases: 97,
    maximumCases: 100,
    bids: 0,
    startsInDays: 3,
    endsInDays: 10,
    sellingPoints: usualPoints,
  },
  /** The demo customer has bid on this deal. */
  alreadyBidOn: {
    id: 612,
    caseUrl: 'case-whites',
    name: 'Six bottles of Iker Zubialdea’s cellar clearance',
    maker: ['Iker Zubialdea', 'iker-zubialdea'],
    price: 47.5,
    marketPrice: 83.94,
    minimumCases: 30,
    maximumCases: 60,
    bids: 44,
    startsInDays: -10,
    endsInDays: 1 + hours(2),
    arrivesInDays: 12,
    sellingPoints: ['He needs the room before the harvest', ...usualPoints.slice(1)],
  },
  succeeded: {
    id: 598,
    caseUrl: 'case-mixed',
    price: 88,
    marketPrice: 155.88,
    minimumCases: 100,
    maximumCases: 250,
    bids: 231,
    startsInDays: -30,
    endsInDays: -20,
    arrivesInDays: 5,
    sellingPoints: usualPoints,
  },
  failed: {
    id: 604,
    caseUrl: 'case-one-left',
    name: 'Twelve half bottles from a barrel that leaked',
    price: 62,
    marketPrice: 110,
    minimumCases: 50,
    maximumCases: 80,
    bids: 37,
    startsInDays: -45,
    endsInDays: -38,
    sellingPoints: usualPoints,
  },
} satisfies Record<string, SeedDeal>;

export type DealName = keyof typeof seedDeals;
