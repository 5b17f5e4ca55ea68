import type { Product } from '../seed/item.ts';
import { seededChoice } from '../seed/words.ts';
import { colourOf } from './colours.ts';
import { escapeText, mix } from './svg.ts';
import type { Vessel } from './vessels.ts';

interface LabelContent {
  product: Product;
  width: number;
  height: number;
  colour: string;
}

const serif = `font-family="Georgia, 'Times New Roman', 'Liberation Serif', serif"`;
const sans = `font-family="Montserrat, 'Helvetica Neue', Arial, sans-serif"`;

/** Draws the label on a bottle or can. All wines of a winemaker have the same design. */
export function label(product: Product, { label: area }: Vessel): string {
  const draw = seededChoice(`${product.winemakerName ?? product.name} design`, designs);
  const content = { product, colour: colourOf(product), ...area };
  return `<g transform="translate(${area.x} ${area.y})" text-anchor="middle">${draw(content)}</g>`;
}

const designs = [
  // Design: a crest and a thin frame.
  ({ product, width, height, colour }: LabelContent) => {
    const middle = width / 2;
    return `${paper(width, height, '#fbf7ec')}
<rect x="7" y="7" width="${width - 14}" height="${height - 14}" fill="none" stroke="${colour}" stroke-width="1.5"/>
<circle cx="${middle}" cy="44" r="23" fill="${colour}"/>
<text x="${middle}" y="53" ${serif} font-size="26" fill="#fff">${initial(product)}</text>
${names(product, { x: middle, from: 78, to: height - 38, width: width - 24 }, serif, '#2b2723')}
${footer(product, middle, height - 18, width, serif, mix(colour, '#2b2723', 0.4))}`;
  },
  // Design: the name on white paper, with a coloured area below.
  ({ product, width, height, colour }: LabelContent) => {
    const middle = width / 2;
    const from = height * 0.62;
    return `${paper(width, height, '#ffffff')}
<rect y="${from}" width="${width}" height="${height - from}" fill="${colour}"/>
${names(product, { x: middle, from: 18, to: from - 8, width: width - 18 }, `${sans} font-weight="700"`, '#23262b')}
<text x="${middle}" y="${from + (height - from) * 0.62}" ${sans} font-size="32" font-weight="700" letter-spacing="1" fill="${textOn(colour)}">${product.vintage ?? (product.productType === 'wine' ? 'NV' : `${product.alcoholPercentage ?? ''}%`)}</text>`;
  },
  // Design: a landscape below the name.
  ({ product, width, height, colour }: LabelContent) => {
    const middle = width / 2;
    const at = (share: number) => height * share;
    return `${paper(width, height, '#f7f3e8')}
<circle cx="${width * 0.7}" cy="${at(0.6)}" r="17" fill="${mix(colour, '#ffffff', 0.35)}"/>
<path d="M0 ${at(0.74)}Q${width * 0.3} ${at(0.55)} ${width * 0.6} ${at(0.72)}T${width} ${at(0.68)}V${height}H0Z" fill="${mix(colour, '#f7f3e8', 0.45)}"/>
<path d="M0 ${at(0.84)}Q${width * 0.4} ${at(0.7)} ${width} ${at(0.86)}V${height}H0Z" fill="${colour}"/>
${names(product, { x: middle, from: 18, to: at(0.54), width: width - 18 }, serif, '#2b2723')}
<text x="${middle}" y="${height - 10}" ${serif} font-size="15" fill="${textOn(colour)}">${product.vintage ?? ''}</text>`;
  },
  // Design: golden text on dark paper.
  ({ product, width, height, colour }: LabelContent) => {
    const middle = width / 2;
    const ground = mix(colour, '#14161c', 0.72);
    return `${paper(width, height, ground)}
<path d="M12 16H${width - 12}M12 ${height - 42}H${width - 12}" stroke="#d9b976" stroke-width="2"/>
${names(product, { x: middle, from: 34, to: height - 56, width: width - 22 }, serif, '#ecd9ad')}
${footer(product, middle, height - 18, width, serif, '#d9b976')}`;
  },
  // Design: a large sun above the name.
  ({ product, width, height, colour }: LabelContent) => {
    const middle = width / 2;
    const radius = width * 0.26;
    return `${paper(width, height, '#fdfbf5')}
<circle cx="${middle}" cy="${radius + 16}" r="${radius}" fill="${colour}"/>
<path d="M${middle - radius} ${radius + 22}H${middle + radius}M${middle - radius} ${radius + 34}H${middle + radius}M${middle - radius} ${radius + 46}H${middle + radius}" stroke="#fdfbf5" stroke-width="4"/>
${names(product, { x: middle, from: radius * 2 + 26, to: height - 32, width: width - 18 }, `${sans} font-weight="600"`, '#23262b')}
${footer(product, middle, height - 12, width, sans, '#6a6a6a')}`;
  },
] as const;

function paper(width: number, height: number, colour: string): string {
  return `<rect width="${width}" height="${height}" fill="${colour}"/>`;
}

function initial({ winemakerName, name }: Product): string {
  return escapeText(Array.from(winemakerName ?? name)[0] ?? '');
}

/** Draws the names of the winemaker and the product, in a size that fits. */
function names(
  { label: name, winemakerName: maker = '' }: Product,
  area: { x: number; from: number; to: number; width: number },
  font: string,
  colour: string,
): string {
  const lines: string[] = [];
  for (const word of name.split(' ')) {
    const longer = `${lines.at(-1) ?? ''} ${word}`.trim();
    if (lines.length > 0 && longer.length <= 11) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  const longest = Math.max(...lines.map((line) => line.length));
  const from = area.from + 18;
  const size = Math.floor(
    Math.min(26, area.width / (longest * 0.62), (area.to - from) / (lines.length * 1.14)),
  );
  const makerSize = Math.min(12, area.width / (maker.length * 0.6));
  const makerLine = `<text x="${area.x}" y="${area.from + 9}" ${font} font-size="${makerSize}" fill="${colour}" opacity=".8">${escapeText(maker)}</text>`;
  const nameLines = lines
    .map(
      (line, index) =>
        `<text x="${area.x}" y="${from + size * (0.85 + index * 1.14)}" ${font} font-size="${size}" fill="${colour}">${escapeText(line)}</text>`,
    )
    .join('');
  return makerLine + nameLines;
}

function footer(
  { vintage, region, bottleSizeDesc }: Product,
  x: number,
  y: number,
  width: number,
  font: string,
  colour: string,
): string {
  const text = [vintage, region?.toUpperCase() ?? bottleSizeDesc].filter(Boolean).join('  ');
  const size = Math.min(13, Math.floor((width - 20) / (text.length * 0.68)));
  return `<text x="${x}" y="${y}" ${font} font-size="${size}" fill="${colour}">${escapeText(text)}</text>`;
}

function textOn(colour: string): string {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) =>
    Number.parseInt(colour.slice(at, at + 2), 16),
  );
  return red * 0.3 + green * 0.6 + blue * 0.1 > 150 ? '#23262b' : '#ffffff';
}
