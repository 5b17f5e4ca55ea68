import type { Catalogue } from '../catalogue.ts';
import type { Product } from '../seed/item.ts';
import { landscapeScene } from './landscape.ts';
import { makerPortrait } from './maker_portrait.ts';
import { productDrawingAt } from './shelf_scene.ts';
import { wineGlass, wineWheel } from './signup_scenes.ts';
import { svg } from './svg.ts';

const [width, height] = [900, 1950];
const paper = '#f8f3e9';

/** The background pictures for the tour of the app, by path. */
export const tourScenes: Record<string, ((catalogue: Catalogue) => string) | undefined> = {
  'app/onboarding/app_basket.jpg': (catalogue) =>
    scene(blurredLandscape('basket'), basket(catalogue)),
  'app/onboarding/app_scan.jpg': (catalogue) => scene(blurredLandscape('label'), scan(catalogue)),
  'app/onboarding/app_search.jpg': () => scene(blurredLandscape('style'), search),
  'app/onboarding/app_profile.jpg': (catalogue) =>
    scene(blurredLandscape('profile'), profile(catalogue)),
  'app/onboarding/app_winemaker.jpg': () =>
    scene(`<g transform="translate(-95 0)">${winemaker}</g>`, greeting),
  'app/onboarding/app_feedback.jpg': (catalogue) =>
    scene(blurredLandscape('sweet'), feedback(catalogue)),
};

/**
 * Draws `subject` in the upper half of the picture. The lower half is plain, because the app's texts cover it, and low
 * screens cut it off.
 */
const scene = (background: string, subject: string) =>
  svg(
    width,
    height,
    `<defs><linearGradient id="paper" x2="0" y2="1"><stop stop-color="${paper}" stop-opacity="0"/><stop offset="1" stop-color="${paper}"/></linearGradient><filter id="soft"><feGaussianBlur stdDeviation="5"/></filter></defs>
<rect width="${width}" height="${height}" fill="${paper}"/>
<g transform="translate(-345 -12) scale(1.325)">${background}</g>
<rect y="560" width="${width}" height="330" fill="url(#paper)"/><rect y="889" width="${width}" height="${height}" fill="${paper}"/>
${subject}`,
  );

const blurredLandscape = (name: string) => `<g filter="url(#soft)">${landscapeScene(name)}</g>`;

const floor = 820;
const shadow = (x: number, radius: number) =>
  `<ellipse cx="${x}" cy="${floor}" rx="${radius}" ry="${radius * 0.09}" fill="#5a4632" opacity=".22"/>`;

/** Returns one bottle of normal size for each of these wine styles. */
const bottlesOf = ({ items }: Catalogue, styles: readonly string[]): Product[] => {
  const wines = items.filter(
    (item): item is Product => item.productType === 'wine' && item.bottleSize === 750,
  );
  return styles.flatMap((style) => wines.find(({ wineStyle }) => wineStyle === style) ?? []);
};

function basket(catalogue: Catalogue): string {
  const styles = ['Crisp White', 'Big Red', 'Sparkling', 'Fruity Red', 'Rose'];
  const bottles = bottlesOf(catalogue, styles).map((bottle, index) => {
    const lean = (index - 2) * 4;
    const x = 450 + (index - 2) * 92;
    return `<g transform="rotate(${lean} ${x} 800)">${productDrawingAt(bottle, x, 0.68, 790 - (index % 2) * 22)}</g>`;
  });
  const rows = Array.from({ length: 6 }, (_, row) => {
    const y = 604 + row * 36;
    const inset = row * 7;
    const [from, to] = [176 + inset, 724 - inset];
    return `<path d="M${from} ${y}H${to}" stroke-dasharray="46 8" stroke-dashoffset="${(row % 2) * 27}"/>`;
  });
  return `${shadow(450, 300)}
<path d="M190 600Q190 190 450 190T710 600" fill="none" stroke="#8f6236" stroke-width="24"/><path d="M190 600Q190 190 450 190T710 600" fill="none" stroke="#c4935c" stroke-width="10" stroke-dasharray="26 12"/>
${bottles.join('')}
<path d="M150 580H750L700 ${floor}H200Z" fill="#9c6d3f"/><g stroke="#cb9c66" stroke-width="25" stroke-linecap="round">${rows.join('')}</g>
<rect x="136" y="562" width="628" height="34" rx="17" fill="#b98650"/><path d="M156 579H744" stroke="#dcb481" stroke-width="9" stroke-linecap="round" stroke-dasharray="30 16"/>`;
}

/** Draws a phone that scans the label of a bottle. */
function scan(catalogue: Catalogue): string {
  const bottle = bottlesOf(catalogue, ['Smooth Red']).map((each) =>
    productDrawingAt(each, 450, 0.88, floor),
  );
  const corners = 'M345 540V500H385M515 500H555V540M555 720V760H515M385 760H345V720';
  return `${shadow(450, 130)}${bottle.join('')}
<rect x="285" y="290" width="330" height="540" rx="46" fill="#fff" opacity=".16"/><rect x="285" y="290" width="330" height="540" rx="46" fill="none" stroke="#23314e" stroke-width="20"/><rect x="405" y="312" width="90" height="14" rx="7" fill="#23314e"/>
<path d="${corners}" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/><path d="M330 630H570" stroke="#54ce34" stroke-width="9" stroke-linecap="round"/>`;
}

const search = `<path d="M615 650L742 777" stroke="#23314e" stroke-width="60" stroke-linecap="round"/><path d="M655 690L742 777" stroke="#b98650" stroke-width="34" stroke-linecap="round"/>
<circle cx="430" cy="465" r="268" fill="#fff"/><g transform="translate(430 465) scale(1.36)">${wineWheel()}</g>
<circle cx="430" cy="465" r="268" fill="none" stroke="#23314e" stroke-width="26"/><path d="M232 380Q270 290 352 256" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".8"/>`;

const disc = (x: number, y: number, colour: string, symbol: string) =>
  `<g transform="translate(${x} ${y})"><circle r="78" fill="#fff"/><circle r="66" fill="${colour}"/><g fill="none" stroke="#fff" stroke-width="15" stroke-linecap="round" stroke-linejoin="round">${symbol}</g></g>`;

const [green, red] = ['#54ce34', '#df171e'];

function bottlePair(catalogue: Catalogue, styles: readonly string[]): string {
  const bottles = bottlesOf(catalogue, styles).map(
    (bottle, index) =>
      shadow(290 + index * 320, 110) + productDrawingAt(bottle, 290 + index * 320, 0.84, floor),
  );
  return bottles.join('');
}

const profile = (catalogue: Catalogue) =>
  `${bottlePair(catalogue, ['Fruity White', 'Big Red'])}${disc(372, 330, green, '<path d="M-30 3L-9 25L32 -20"/>')}${disc(692, 330, red, '<path d="M-23 -23L23 23M23 -23L-23 23"/>')}`;

const thumb =
  '<path d="M-34 -2V32M-14 -2V28Q-10 32 -2 32H22Q31 32 33 23L38 2Q39 -8 29 -8H8L12 -30Q12 -39 3 -39L-14 -2"/>';

const feedback = (catalogue: Catalogue) =>
  `${bottlePair(catalogue, ['Rose', 'Rich White'])}${disc(372, 330, green, thumb)}${disc(692, 330, '#2e4f77', `<g transform="scale(1 -1)">${thumb}</g>`)}`;

const winemaker = makerPortrait({
  name: 'Marisol Vega',
  pronoun: 'she',
  country: 'Spain',
  urlString: 'marisol-vega',
});

/** The winemaker's speech bubble, with a glass of wine. */
const greeting = `<path d="M594 170H806Q840 170 840 204V316Q840 350 806 350H650L576 404L598 350H594Q560 350 560 316V204Q560 170 594 170Z" fill="#fff"/>
<g transform="translate(700 262) scale(.86)">${wineGlass}</g>`;
