/** The reasons for a dislike, and what the shop does about each one. */
export const dislikeReasons = [
  { type: 'PRICE', message: 'It was too expensive', outcome: 'TOO_EXPENSIVE' },
  { type: 'FAULTY', message: 'The bottle was faulty', outcome: 'REFUNDED' },
  { type: 'STYLE', message: 'It’s not my style', outcome: 'RED_CROSS' },
  { type: 'OTHER', message: 'I just didn’t like it', outcome: 'RED_CROSS' },
];

/** A dislike of one of these ends the same way whatever the reason. */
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

/** The shop does not say how much it has refunded. */
export const silentRefunds = ['wine-magnum'];

export const dislikedWithoutReason = ['wine-film'];

/** Nothing else in the shop is like them. */
export const incomparable = ['wine-sold-out', 'wine-without-maker'];
