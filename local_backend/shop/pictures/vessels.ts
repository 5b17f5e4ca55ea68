import type { Product } from '../seed/item.ts';

/** The outline of a bottle or can, in an area 200 wide and 780 high. The bottom is at y = 770. */
export interface Vessel {
  outline: string;
  /** The height at which the foil or the cap ends, as a y-coordinate. */
  capBottom: number;
  label: { x: number; y: number; width: number; height: number };
}

const bordeaux: Vessel = {
  outline:
    'M80 12H120V200C120 246 178 240 178 304V748Q178 770 156 770H44Q22 770 22 748V304C22 240 80 246 80 200Z',
  capBottom: 150,
  label: { x: 22, y: 400, width: 156, height: 270 },
};
const burgundy: Vessel = {
  outline:
    'M81 12H119V176C119 262 186 300 186 404V748Q186 770 164 770H36Q14 770 14 748V404C14 300 81 262 81 176Z',
  capBottom: 140,
  label: { x: 14, y: 440, width: 172, height: 234 },
};
const flute: Vessel = {
  outline:
    'M84 12H116V180C116 280 168 330 168 440V750Q168 770 148 770H52Q32 770 32 750V440C32 330 84 280 84 180Z',
  capBottom: 130,
  label: { x: 32, y: 462, width: 136, height: 220 },
};
const champagne: Vessel = {
  outline:
    'M76 22Q76 10 88 10H112Q124 10 124 22V52Q130 60 124 68V170C124 262 190 310 190 412V744Q190 770 164 770H36Q10 770 10 744V412C10 310 76 262 76 170V68Q70 60 76 52Z',
  capBottom: 236,
  label: { x: 10, y: 462, width: 180, height: 204 },
};
const port: Vessel = {
  outline:
    'M82 40H118V130Q130 160 120 196C120 226 176 230 176 284V748Q176 770 154 770H46Q24 770 24 748V284C24 230 80 226 80 196Q70 160 82 130Z',
  capBottom: 110,
  label: { x: 24, y: 380, width: 152, height: 280 },
};
const spirit: Vessel = {
  outline:
    'M76 150H124V262C124 292 192 288 192 344V744Q192 770 166 770H34Q8 770 8 744V344C8 288 76 292 76 262Z',
  capBottom: 222,
  label: { x: 8, y: 430, width: 184, height: 250 },
};
const oil: Vessel = {
  outline:
    'M86 120H114V262C114 300 152 300 152 346V752Q152 770 134 770H66Q48 770 48 752V346C48 300 86 300 86 262Z',
  capBottom: 190,
  label: { x: 48, y: 430, width: 104, height: 240 },
};
export const can: Vessel = {
  outline: 'M34 352L48 330H152L166 352V742L150 770H50L34 742Z',
  capBottom: 340,
  label: { x: 34, y: 356, width: 132, height: 382 },
};

const byStyle: Record<string, Vessel> = {
  Sparkling: champagne,
  'Dessert & Fortified': port,
  'Rich White': burgundy,
  'Sweet White': flute,
};
const burgundyGrapes = /Pinot Noir|Gamay|Chardonnay|Syrah|Shiraz|Grenache|Nebbiolo|Barbera/;
const fluteGrapes = /Riesling|Gewürztraminer|Pinot Gris|Grüner|Bacchus/;

export function vesselOf({
  productType,
  wineStyle = '',
  wineGrape = '',
}: Partial<Product>): Vessel {
  if (productType === 'beer') return can;
  if (productType === 'spirit') return spirit;
  if (productType === 'oil') return oil;
  if (wineStyle === 'Sparkling') return champagne;
  if (fluteGrapes.test(wineGrape)) return flute;
  if (burgundyGrapes.test(wineGrape)) return burgundy;
  return byStyle[wineStyle] ?? bordeaux;
}
