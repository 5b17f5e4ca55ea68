import type { Picture } from '.';

const tile = (source: Picture['source']): Picture => ({ source, width: 480, height: 300 });

/** Pictures of the search tab, which only its pages load. */
export const searchPictures: Readonly<Record<string, Picture | undefined>> = {
  'images/no_results.png': { source: require('./no_results.png'), width: 180, height: 150 },
  'images/wine_categories/All_Wines.jpg': tile(require('./wine_categories/All_Wines.jpg')),
  'images/wine_categories/Red.jpg': tile(require('./wine_categories/Red.jpg')),
  'images/wine_categories/White.jpg': tile(require('./wine_categories/White.jpg')),
  'images/wine_categories/All_Cases.jpg': tile(require('./wine_categories/All_Cases.jpg')),
  'images/wine_categories/usa/All_Cases.jpg': tile(require('./wine_categories/usa/All_Cases.jpg')),
  'images/wine_categories/Smooth_Red.jpg': tile(require('./wine_categories/Smooth_Red.jpg')),
  'images/wine_categories/Crisp_White.jpg': tile(require('./wine_categories/Crisp_White.jpg')),
  'images/wine_categories/Fruity_Red.jpg': tile(require('./wine_categories/Fruity_Red.jpg')),
  'images/wine_categories/Sweet_White.jpg': tile(require('./wine_categories/Sweet_White.jpg')),
  'images/wine_categories/Big_Red.jpg': tile(require('./wine_categories/Big_Red.jpg')),
  'images/wine_categories/Fruity_White.jpg': tile(require('./wine_categories/Fruity_White.jpg')),
  'images/wine_categories/Style_Rose.jpg': tile(require('./wine_categories/Style_Rose.jpg')),
  'images/wine_categories/Rich_White.jpg': tile(require('./wine_categories/Rich_White.jpg')),
  'images/wine_categories/Dessert.jpg': tile(require('./wine_categories/Dessert.jpg')),
  'images/wine_categories/Sparkling.jpg': tile(require('./wine_categories/Sparkling.jpg')),
  'images/wine_categories/Type_Mixed.jpg': tile(require('./wine_categories/Type_Mixed.jpg')),
  'images/subscriptions/stelvo.jpg': tile(require('./subscriptions/stelvo.jpg')),
  'images/subscriptions/vellara.jpg': tile(require('./subscriptions/vellara.jpg')),
  'images/subscriptions/wine_cellaro.jpg': tile(require('./subscriptions/wine_cellaro.jpg')),
  'images/subscriptions/wine_clubs.jpg': tile(require('./subscriptions/wine_clubs.jpg')),
};
