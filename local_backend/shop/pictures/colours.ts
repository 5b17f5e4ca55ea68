import type { Product } from '../seed/item.ts';
import { mix } from './svg.ts';

/** The shop's colour for each wine style. Some are toned down, to look natural on a label. */
const styleColours: Record<string, string> = {
  'Sweet White': '#00a6b4',
  'Big Red': '#552681',
  'Smooth Red': '#cf5533',
  'Rich White': '#d8ab20',
  Sparkling: '#ac8a4d',
  'Dessert & Fortified': '#151432',
  'Fruity White': '#5a8c24',
  'Crisp White': '#a3ae3a',
  Rose: '#e86d83',
  'Fruity Red': '#ac0f63',
};

const otherColours: Record<string, string> = {
  beer: '#c8791c',
  spirit: '#3d7f86',
  oil: '#7c8a2a',
  'non wine': '#5b6f95',
};

export function colourOf({ wineStyle = '', productType = 'wine' }: Partial<Product>): string {
  return styleColours[wineStyle] ?? otherColours[productType] ?? '#8a6d4b';
}

/** Returns the colour of a full bottle. */
export function glassOf({ wineStyle = '', productType, wineGrape = '' }: Partial<Product>): string {
  if (productType === 'spirit') return '#cfe3e4';
  if (productType === 'oil') return '#4c5a1c';
  if (wineStyle === 'Rose') return '#f0a9a0';
  if (wineStyle === 'Sparkling') return /Pinot Noir$/.test(wineGrape) ? '#e9a79a' : '#2f4a33';
  if (wineStyle === 'Sweet White') return '#c9b24a';
  if (/White/.test(wineStyle)) return wineStyle === 'Rich White' ? '#c8bd62' : '#b9c787';
  return mix('#1d2a20', colourOf({ wineStyle }), 0.12);
}
