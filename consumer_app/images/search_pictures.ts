import type { Picture } from '.';

// Pictures for the search tab, loaded together with its code.

const tile = (source: Picture['source']): Picture => ({ source, width: 480, height: 300 });

export const noResults: Picture = { source: require('./no_results.png'), width: 180, height: 150 };

export const categoryPictures = {
  All_Wines: tile(require('./wine_categories/All_Wines.jpg')),
  Red: tile(require('./wine_categories/Red.jpg')),
  White: tile(require('./wine_categories/White.jpg')),
  All_Cases: tile(require('./wine_categories/All_Cases.jpg')),
  'usa/All_Cases': tile(require('./wine_categories/usa/All_Cases.jpg')),
  Smooth_Red: tile(require('./wine_categories/Smooth_Red.jpg')),
  Crisp_White: tile(require('./wine_categories/Crisp_White.jpg')),
  Fruity_Red: tile(require('./wine_categories/Fruity_Red.jpg')),
  Sweet_White: tile(require('./wine_categories/Sweet_White.jpg')),
  Big_Red: tile(require('./wine_categories/Big_Red.jpg')),
  Fruity_White: tile(require('./wine_categories/Fruity_White.jpg')),
  Style_Rose: tile(require('./wine_categories/Style_Rose.jpg')),
  Rich_White: tile(require('./wine_categories/Rich_White.jpg')),
  Dessert: tile(require('./wine_categories/Dessert.jpg')),
  Sparkling: tile(require('./wine_categories/Sparkling.jpg')),
  Type_Mixed: tile(require('./wine_categories/Type_Mixed.jpg')),
} as const satisfies Record<string, Picture>;

export type CategoryPicture = keyof typeof categoryPictures;

export const subscriptionPictures = {
  stelvo: tile(require('./subscriptions/stelvo.jpg')),
  vellara: tile(require('./subscriptions/vellara.jpg')),
  wineCellaro: tile(require('./subscriptions/wine_cellaro.jpg')),
  wineClubs: tile(require('./subscriptions/wine_clubs.jpg')),
};
