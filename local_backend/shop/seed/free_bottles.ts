/** A sample that the shop offers to a customer. Products are named by their addresses. */
export interface FreeBottleOffer {
  id: number;
  /** "A" while the customer can take it. */
  status: 'A' | 'U';
  chosen: string;
  byDefault: string;
  /** The chosen one is among them. */
  alternates: string[];
  minimumBottles: number;
  /** What the editors say about the chosen product, by the names of their settings. */
  settings?: Record<string, string>;
}

const offer = (
  id: number,
  chosen: string,
  more: Partial<FreeBottleOffer> = {},
): FreeBottleOffer => ({
  id,
  status: 'A',
  chosen,
  byDefault: chosen,
  alternates: [],
  minimumBottles: 6,
  ...more,
});

/** By the customer's address. */
export const seedOffers: Record<string, FreeBottleOffer[]> = {
  'emma-harding': [
    offer(7301, 'wine-film', {
      alternates: ['wine-film', 'wine-half-bottle', 'wine-liked', 'wine-sold-out', 'wine-one-left'],
    }),
    offer(7302, 'wine-score-61', { status: 'U' }),
  ],
  'margaret-pell': [offer(7311, 'case-3-pack')],
  // Has run out since the shop chose it.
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
