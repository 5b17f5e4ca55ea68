import type { Product, WineCase } from '../seed/item.ts';
import { colourOf } from './colours.ts';
import { productDrawingAt } from './shelf_scene.ts';
import { mix, svg } from './svg.ts';

const floor = 632;
const boardHeight = 62;
const bottleSpacing = 112;
/** More bottles stand in two rows. */
const maxInSingleRow = 6;

/**
 * Returns one bottle of each wine, then the remaining bottles. So the picture, which only has space for a few, shows as
 * many wines as possible.
 */
function interleave(contents: WineCase['contents']): Product[] {
  const maxQuantity = Math.max(...contents.map(({ quantity }) => quantity));
  return Array.from({ length: maxQuantity }, (_, round) =>
    contents.flatMap(({ product, quantity }) => (quantity > round ? [product] : [])),
  ).flat();
}

/**
 * Draws the bottles of a case in a wooden box. The background fades to white, as the app shows the picture in frames of
 * any shape.
 */
export function caseScene({ contents }: Pick<WineCase, 'contents'>): string {
  const bottles = interleave(contents);
  const frontCount = bottles.length > maxInSingleRow ? maxInSingleRow - 1 : bottles.length;
  const [front, behind] = [
    bottles.slice(0, frontCount),
    bottles.slice(frontCount, 2 * frontCount - 1),
  ];
  const row = (products: readonly Product[], size: number, lift: number) =>
    products
      .map((product, index) => {
        const x = 600 + (index - (products.length - 1) / 2) * bottleSpacing;
        return productDrawingAt(product, x, size, floor - lift);
      })
      .join('');
  const tint = mix(colourOf(front[0] ?? {}), '#ffffff', 0.72);
  return svg(
    1200,
    675,
    `<defs><radialGradient id="halo"><stop stop-color="${tint}"/><stop offset="1" stop-color="#fff"/></radialGradient><radialGradient id="shade"><stop stop-color="#5a4632" stop-opacity=".42"/><stop offset="1" stop-color="#5a4632" stop-opacity="0"/></radialGradient></defs>
<rect width="1200" height="675" fill="#fff"/>
<ellipse cx="600" cy="320" rx="560" ry="310" fill="url(#halo)"/>
${row(behind, 0.7, 52)}${row(front, 0.74, 16)}
${box(front.length * bottleSpacing + 60)}`,
  );
}

function box(width: number): string {
  const left = 600 - width / 2;
  const board = (y: number) =>
    `<rect x="${left}" y="${y}" width="${width}" height="${boardHeight}" rx="3" fill="#e2c79f"/><path d="M${left + 40} ${y + 18}H${left + width * 0.6}M${left + width * 0.35} ${y + 44}H${left + width - 36}" stroke="#cfae80" stroke-width="2" opacity=".7"/><path d="M${left} ${y + 1.5}H${left + width}" stroke="#f3e2c6" stroke-width="3"/>`;
  const nails = [left + 14, left + width - 14].flatMap((x) =>
    [floor - 104, floor - 88, floor - 38, floor - 20].map(
      (y) => `<circle cx="${x}" cy="${y}" r="2.5"/>`,
    ),
  );
  return `<ellipse cx="600" cy="${floor + 2}" rx="${width * 0.58}" ry="18" fill="url(#shade)"/>
${board(floor - 2 * boardHeight - 4)}${board(floor - boardHeight)}
<g fill="#8d6a44">${nails.join('')}</g>
<text x="600" y="${floor - boardHeight - 25}" text-anchor="middle" font-family="Georgia, 'Times New Roman', serif" font-size="30" letter-spacing="7" fill="#9a7448">TAVIR WINES</text>`;
}
