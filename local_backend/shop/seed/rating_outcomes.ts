/** The reasons for disliking a product, and how the shop reacts to each. */
export const dislikeReasons = [
  { type: 'PRICE', message: 'It was too expensive', outcome: 'TOO_EXPENSIVE' },
  { type: 'FAULTY', message: 'The bottle was faulty', outcome: 'REFUNDED' },
  { type: 'STYLE', message: 'It’s not my style', outcome: 'RED_CROSS' },
  { type: 'OTHER', message: 'I just didn’t like it', outcome: 'RED_CROSS' },
];

/** If a customer dislikes one of these products, the reaction doesn't depend on the reason. */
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

/** Products for which the response to a refund doesn't contain the amount. */
export const silentRefunds = ['wine-magnum'];

export const dislikedWithoutReason = ['wine-film'];

/** Products to which the shop finds nothing similar. */
export const incomparable = ['wine-sold-out', 'wine-without-maker'];
