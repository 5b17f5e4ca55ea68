import type { Product } from '../seed/item.ts';
import { productDrawing } from './bottle.ts';
import { colourOf } from './colours.ts';
import { landscapeScene } from './landscape.ts';
import { mix, svg } from './svg.ts';

const tableTop = 610;

/** Draws a product on a table, slightly left of the middle. There, the app's badges don't cover the product. */
export function productScene(product: Product): string {
  const floor = tableTop + 18;
  const wood = mix('#c9a77c', colourOf(product), 0.1);
  return svg(
    1200,
    675,
    `<defs><filter id="soft"><feGaussianBlur stdDeviation="5"/></filter></defs>
<g filter="url(#soft)" transform="translate(-30 -17) scale(1.05)">${landscapeScene(product.winemakerUrl ?? product.urlString)}</g>
<rect y="${tableTop - 22}" width="1200" height="90" fill="${wood}"/>
<rect y="${tableTop - 22}" width="1200" height="5" fill="#fff" opacity=".35"/>
<ellipse cx="564" cy="${floor}" rx="81" ry="9" opacity=".25"/>
${productDrawingAt(product, 550, 0.77, floor)}`,
  );
}

/** Returns the scale for a product's drawing. It is 1 for an ordinary wine bottle. */
function sizeOf({ productType, bottleSize }: Product): number {
  if (bottleSize === 1500) return 1.04;
  if (bottleSize === 375) return 0.8;
  return { beer: 1.4, 'non wine': 1.4, wine: 1, spirit: 1.1, oil: 1.1 }[productType];
}

/** Draws a product that stands at `x` on the floor. */
export function productDrawingAt(
  product: Product,
  x: number,
  scale: number,
  floor: number,
): string {
  const size = scale * sizeOf(product);
  return `<g transform="translate(${x - 100 * size} ${floor - 770 * size}) scale(${size})">${productDrawing(product)}</g>`;
}
