/** The reasons for disliking a product, and how the shop reacts to each. */
export const dislikeReasons = [
  { type: 'PRICE', message: 'It was too expensive', outcome: 'TOO_EXPENSIVE' },
  { type: 'FAULTY', message: 'The bottle was faulty', outcome: 'REFUNDED' },
  { type: 'STYLE', message: 'It’s not my style', outcome: 'RED_CROSS' },
  { type: 'OTHER', message: 'I just didn’t like it', outcome: 'RED_CROSS' },
];

/**
 * How the shop reacts when customers dislike these products, whatever reason they give. The keys are the products'
 * `urlString`.
 */
export const dislikeOutcomes: Readonly<Record<string, string | undefined>> = {
  'wine-many-prices': 'TOO_EXPENSIVE',
  'beer-pale-ale': 'TOO_EXPENSIVE',
  'wine-without-maker': 'TOO_EXPENSIVE',
  'wine-one-left': 'EXCEEDED_REFUND_ALLOWANCE',
  'wine-liked': 'MULTIPLE_FAULTY',
  'wine-special-delivery': 'REFUND_REQUESTED',
  'corrigal-and-daughter-shiraz-2022': 'REFUNDED',
  'wine-magnum': 'REFUNDED',
  'wine-half-bottle': 'FAULTY_PL',
  'wine-competitors': 'NOT_CUSTOMER_WINE_STYLE',
};

/** Refunds of these products succeed, but the response doesn't contain the amount. */
export const refundsWithoutAmount = ['wine-magnum'];

export const dislikedWithoutReason = ['wine-film'];

/** The shop recommends no similar products for these. */
export const withoutRecommendation = ['wine-sold-out', 'wine-without-maker'];
