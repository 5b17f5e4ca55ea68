/** Texts about products, shared by several pages. */
export const productTexts = {
  sorvinPricePhone: 'Sorvins ',
  sorvinPriceTablet: 'Sorvin Price ',
  typeNames: { wine: 'wine', beer: 'beer', spirit: 'spirit', oil: 'oil', other: 'product' },
  producerNames: { wine: 'winemaker', beer: 'brewer', other: 'producer' },
  sorvinExclusive: 'Sorvin exclusive',
  reserve: 'Reserve',
  alcohol: '#percentage% Alc',
  favouritesLimit: 'Unable to favourite product. Your favourites limit has been exceeded.',
};
