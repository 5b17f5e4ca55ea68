import type { Product, WineCase } from '../seed/item.ts';
import { pick } from '../seed/words.ts';
import { standing } from './bottle.ts';
import { colourOf } from './colours.ts';
import { landscapeScene } from './landscape.ts';
import { mix, svg } from './svg.ts';

const tableTop = 610;

/** A product on a table by the window. It stands left of the middle, clear of the badges. */
export function productScene(product: Product): string {
  const wood = mix('#c9a77c', colourOf(product), 0.1);
  return svg(
    1200,
    675,
    `<defs><filter id="soft"><feGaussianBlur stdDeviation="5"/></filter></defs>
<g filter="url(#soft)" transform="translate(-30 -17) scale(1.05)">${landscapeScene(product.winemakerUrl ?? product.urlString)}</g>
<rect y="${tableTop - 22}" width="1200" height="90" fill="${wood}"/>
<rect y="${tableTop - 22}" width="1200" height="5" fill="#fff" opacity=".35"/>
${placed(product, 400, 0.77)}`,
  );
}

/** The bottles of a case as a group, the tallest in the middle. */
export function caseScene({
  contents,
  urlString,
}: Pick<WineCase, 'contents' | 'urlString'>): string {
  const bottles = contents.flatMap(({ product, quantity }) =>
    Array.from({ length: Math.min(quantity, 2) }, () => product),
  );
  const shown = bottles.length < 5 ? [...bottles, ...bottles].slice(0, 5) : bottles.slice(0, 7);
  const tint = mix(colourOf(shown[0] ?? {}), '#ffffff', 0.84);
  const places = shown.map((product, index) => {
    const fromMiddle = index - (shown.length - 1) / 2;
    const isBehind = index % 2 === 1;
    return { product, isBehind, x: 600 + fromMiddle * 112, size: isBehind ? 0.72 : 0.76 };
  });
  return svg(
    1200,
    675,
    `<rect width="1200" height="675" fill="${tint}"/>
<ellipse cx="${560 + pick(urlString, 80)}" cy="300" rx="430" ry="260" fill="#fff" opacity=".7"/>
<rect y="${tableTop - 30}" width="1200" height="100" fill="${mix(tint, '#6b5a48', 0.14)}"/>
${places
  .toSorted((a, b) => Number(b.isBehind) - Number(a.isBehind))
  .map(({ product, x, size, isBehind }) => placed(product, x, size, isBehind ? -16 : 12))
  .join('')}`,
  );
}

/** Compared with an ordinary bottle. */
function sizeOf({ productType, bottleSize }: Product): number {
  if (bottleSize === 1500) return 1.04;
  if (bottleSize === 375) return 0.8;
  return { beer: 1.4, 'non wine': 1.4, wine: 1, spirit: 1.1, oil: 1.1 }[productType];
}

function placed(product: Product, x: number, scale: number, forward = 18): string {
  const size = scale * sizeOf(product);
  const floor = tableTop + forward;
  return `<ellipse cx="${x + 14}" cy="${floor}" rx="${105 * size}" ry="${11 * size}" opacity=".25"/>
<g transform="translate(${x - 100 * size} ${floor - 770 * size}) scale(${size})">${standing(product)}</g>`;
}
