import type { Product } from '../seed/item.ts';
import { colourOf, glassOf } from './colours.ts';
import { gift } from './gift.ts';
import { label } from './label.ts';
import { mix, svg } from './svg.ts';
import { can, vesselOf } from './vessels.ts';

/** Draws a product without a background. */
export function cutOut(product: Product): string {
  const margin = product.electronic ? 80 : 0;
  const drawing = `<g transform="translate(${margin})">${productDrawing(product)}</g>`;
  return svg(200 + 2 * margin, 780, drawing);
}

/** Returns SVG code that draws any product in an area 200 wide and 780 high. Only vouchers and tickets are wider. */
export function productDrawing(product: Product): string {
  if (product.productType === 'non wine') return gift(product);
  const vessel = vesselOf(product);
  const colour = colourOf(product);
  const id = `v${product.id}`;
  const isCan = vessel === can;
  const glass = isCan ? mix(colour, '#ffffff', 0.1) : glassOf(product);
  const cap = isCan ? '#c9ced4' : mix(colour, '#1a1a1a', 0.15);
  return `<defs>
<clipPath id="${id}"><path d="${vessel.outline}"/></clipPath>
<linearGradient id="${id}s"><stop stop-color="#000" stop-opacity=".42"/><stop offset=".12" stop-color="#000" stop-opacity=".1"/><stop offset=".2" stop-color="#fff" stop-opacity=".34"/><stop offset=".3" stop-color="#fff" stop-opacity=".04"/><stop offset=".72" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".44"/></linearGradient>
</defs>
<g clip-path="url(#${id})">
<rect width="200" height="780" fill="${glass}"/>
<rect width="200" height="${vessel.capBottom}" fill="${cap}"/>
<rect y="${vessel.capBottom - 7}" width="200" height="3" fill="#fff" opacity=".35"/>
${label(product, vessel)}
<rect width="200" height="780" fill="url(#${id}s)"/>
</g>`;
}
