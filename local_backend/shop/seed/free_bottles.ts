/** An offer of a free sample. All products in it are given by their `urlString`. */
export interface FreeBottleOffer {
  id: number;
  /** "A" until the customer has ordered the sample, and "U" afterwards. */
  status: 'A' | 'U';
  chosen: string;
  byDefault: string;
  /** The samples to choose from, including `chosen`. Empty if there is no choice. */
  alternates: string[];
  minimumBottles: number;
  /** The editors' settings for this offer, such as titles that replace those of the app. */
  settings?: Record<string, string>;
}

const offer = (
  id: number,
  chosen: string,
  overrides: Partial<FreeBottleOffer> = {},
): FreeBottleOffer => ({
  id,
  status: 'A',
  chosen,
  byDefault: chosen,
  alternates: [],
  minimumBottles: 6,
  ...overrides,
});

/** The samples offered to each customer, by the customer's `urlString`. */
export const seedOffers: Record<string, FreeBottleOffer[]> = {
  'emma-harding': [
    offer(7301, 'wine-film', {
      alternates: ['wine-film', 'wine-half-bottle', 'wine-liked', 'wine-sold-out', 'wine-one-left'],
    }),
    offer(7302, 'wine-score-61', { status: 'U' }),
  ],
  'margaret-pell': [offer(7311, 'case-3-pack')],
  // The chosen sample has sold out.
  'priya-nair': [
    offer(7321, 'wine-sold-out', { alternates: ['wine-sold-out', 'wine-liked', 'wine-film'] }),
  ],
  'oliver-brandt': [
    offer(7331, 'wine-liked', {
      alternates: ['wine-liked', 'wine-film'],
      minimumBottles: 12,
      settings: {
        fbCustomMinBottles: '12',
        fbTitleNoBasket: 'A Cinsault for your swallow barn, <b>on us</b>',
        fbTitleInBasket: 'The Cinsault is packed',
        fbTitleSoldOut: 'The Cinsault was quicker than you',
      },
    }),
  ],
};
