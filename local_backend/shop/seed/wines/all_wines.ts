import { everydayWines } from './everyday_wines.ts';
import { featuredReds } from './featured_reds.ts';
import { featuredWhites } from './featured_whites.ts';
import { featured } from './featured_wine.ts';
import type { Wine } from './wine.ts';

export const allWines: Wine[] = [
  ...featuredReds.map(featured),
  ...featuredWhites.map(featured),
  ...everydayWines,
];
