import type { Catalogue } from '../catalogue.ts';
import type { Product } from '../seed/item.ts';
import { productDrawing } from './bottle.ts';
import { caseScene } from './case_scene.ts';
import { colourOf } from './colours.ts';
import { makerPortrait } from './maker_portrait.ts';
import { svg } from './svg.ts';

const styles = [
  ...['Sparkling', 'Crisp White', 'Fruity White', 'Rich White', 'Sweet White'],
  ...['Rose', 'Fruity Red', 'Smooth Red', 'Big Red', 'Dessert & Fortified'],
];

/** The pictures for sign-ups to a subscription, by path. */
export const signupScenes: Record<string, ((catalogue: Catalogue) => string) | undefined> = {
  'app/wine-cellaro/quiz_landing.jpg': cellar,
  'app/wine-cellaro/quiz_conf.jpg': tasteWheel,
  'app/vellara/vellara-search.jpg': (catalogue) => {
    const fine = winesOf(catalogue).filter(({ fineWine }) => fineWine);
    const contents = fine.slice(0, 5).map((product) => ({ product, quantity: 1 }));
    return caseScene({ contents });
  },
  'fine-wine/orlo-new.jpg': () =>
    makerPortrait({ name: 'Orlo, Brevant', pronoun: 'he', country: 'England', urlString: 'orlo' }),
};

const winesOf = ({ items }: Catalogue) =>
  items.filter((item): item is Product => item.productType === 'wine' && item.bottleSize === 750);

/**
 * Draws a wine cellar with bottles on a table. The bottles are on the right, where the app's texts don't cover them.
 */
function cellar(catalogue: Catalogue): string {
  const wines = winesOf(catalogue);
  const bottles = ['Crisp White', 'Big Red', 'Sparkling', 'Rose'].flatMap(
    (style) => wines.find(({ wineStyle }) => wineStyle === style) ?? [],
  );
  const bottlesOnTable = bottles.map(
    (bottle, index) =>
      `<g transform="translate(${610 + index * 112} ${index % 2 === 0 ? 118 : 140}) scale(.56)">${productDrawing(bottle)}</g>`,
  );
  const stones = Array.from({ length: 9 }, (_, row) => {
    const y = row * 75;
    const joints = Array.from(
      { length: 9 },
      (__, column) => `M${column * 150 + (row % 2) * 75} ${y}v75`,
    );
    return `M0 ${y}H1200${joints.join('')}`;
  });
  return svg(
    1200,
    675,
    `<defs><linearGradient id="wall" x2="1"><stop stop-color="#5b3a28"/><stop offset="1" stop-color="#9a6440"/></linearGradient><radialGradient id="glow"><stop stop-color="#ffe2a8" stop-opacity=".9"/><stop offset="1" stop-color="#ffe2a8" stop-opacity="0"/></radialGradient></defs>
<rect width="1200" height="675" fill="url(#wall)"/>
<path d="${stones.join('')}" stroke="#3d2518" stroke-width="4" opacity=".35"/>
<path d="M520 675V330Q520 40 835 40T1150 330V675Z" fill="#3d2518"/><path d="M552 675V335Q552 72 835 72T1118 335V675Z" fill="#6f4429"/>
<ellipse cx="835" cy="300" rx="320" ry="270" fill="url(#glow)"/>
${cask(130)}${cask(390)}
${bottlesOnTable.join('')}
<rect x="500" y="548" width="700" height="127" fill="#8a5a34"/><rect x="500" y="548" width="700" height="9" fill="#c08a56"/>`,
  );
}

const cask = (x: number) =>
  `<g transform="translate(${x} 500)"><circle r="128" fill="#8a5a34"/><circle r="128" fill="none" stroke="#4a4f55" stroke-width="13"/><circle r="104" fill="#a87244"/><path d="M-60-84V84M-20-102V102M20-102V102M60-84V84" stroke="#7b4d2b" stroke-width="4"/><circle cy="54" r="10" fill="#3d2518"/></g>`;

export const wineGlass =
  '<path d="M-36-70H36Q50 18 0 22Q-50 18-36-70Z" fill="#fff"/><path d="M-41-34H41Q44 16 0 20Q-44 16-41-34Z" fill="#9b2242"/><path d="M0 20V72M-28 74H28" stroke="#23314e" stroke-width="7" stroke-linecap="round"/><path d="M-36-70H36Q50 18 0 22Q-50 18-36-70Z" fill="none" stroke="#23314e" stroke-width="6"/>';

/** Draws a wine glass inside a ring with the colours of all wine styles. */
export function wineWheel(): string {
  const segments = styles.map((wineStyle, index) => {
    const point = (position: number, radius: number) => {
      const angle = (position / styles.length) * 2 * Math.PI;
      return `${Math.round(radius * Math.sin(angle))} ${Math.round(-radius * Math.cos(angle))}`;
    };
    const [from, to] = [index + 0.04, index + 0.96];
    return `<path d="M${point(from, 175)}A175 175 0 0 1 ${point(to, 175)}L${point(to, 112)}A112 112 0 0 0 ${point(from, 112)}Z" fill="${colourOf({ wineStyle })}"/>`;
  });
  return `${segments.join('')}${wineGlass}`;
}

/** Draws the wheel from `wineWheel` on a background in portrait format. The app shows this picture beside texts. */
function tasteWheel(): string {
  return svg(
    400,
    600,
    `<rect width="400" height="600" fill="#ebe1d6"/><g transform="translate(200 300)">${wineWheel()}</g>`,
  );
}
