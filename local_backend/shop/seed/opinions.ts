import { allWines } from './wines/all_wines.ts';

/** A customer's rating of a product, and whether it is in their favourites or on their wishlist. */
export interface Opinion {
  /** 5 if the customer would buy the product again, 1 if not. */
  rating?: 5 | 1;
  /** The number of hearts, in steps of 0.5. */
  sliderRating?: number;
  comment?: string;
  favourite?: boolean;
  wishlist?: boolean;
}

interface SeedOpinions {
  /** The customer's opinions of products, by the product's `urlString`. */
  opinions?: Record<string, Opinion>;
  followedMakers?: string[];
  followedCustomers?: string[];
}

export const favouritesLimit = 20;

/** The opinions of each customer, and whom they follow, by the customer's `urlString`. */
export const seedOpinions: Record<string, SeedOpinions> = {
  'emma-harding': {
    opinions: {
      'wine-liked-with-comment': {
        rating: 5,
        sliderRating: 4.5,
        comment: 'Brought this to my sister’s and she hid the second bottle. Say no more.',
        favourite: true,
      },
      'wine-liked': { rating: 5, sliderRating: 4 },
      'wine-disliked-with-comment': {
        rating: 1,
        sliderRating: 1.5,
        comment: 'A bit much for me, but my neighbour loved it &amp; took the rest.',
      },
      'wine-disliked': { rating: 1 },
      'marisol-vega-garnacha-2023': { favourite: true },
      'wine-film': { wishlist: true },
    },
    followedMakers: ['marisol-vega', 'jeanne-roquebert', 'sandro-belcolletti'],
    followedCustomers: ['margaret-pell', 'oliver-brandt'],
  },
  'orlo-brightwell': {
    opinions: {
      'wine-fine': { favourite: true },
      'wine-reservable': { favourite: true },
      'wine-magnum': { favourite: true },
    },
    followedMakers: ['jeanne-roquebert'],
  },
  // This customer has as many favourites as the shop allows.
  'margaret-pell': {
    opinions: Object.fromEntries(
      allWines.slice(-favouritesLimit).map(({ urlString }) => [urlString, { favourite: true }]),
    ),
  },
};
