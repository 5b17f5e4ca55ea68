import type { Grape } from '../grapes.ts';
import type { Product } from '../item.ts';
import type { Maker } from '../makers/all_makers.ts';
import { capitalize, seededChoice, htmlList, seededNumber, shopPrice, slugOf } from '../words.ts';
import { styleWords } from './tasting_words.ts';

/** A wine without its ids, which `products.ts` adds. */
export type Wine = Omit<Product, 'id' | 'productFamily'>;

const latestVintage = 2025;
const bottleNames: Record<number, string> = { 375: '37.5cl', 750: '75cl', 1500: '150cl' };

/** Generates a wine from its winemaker, grape and label. A higher `level` makes it more expensive. */
export function wineOf(maker: Maker, grape: Grape, label: string, level = 1, size = 750): Wine {
  const name = `${maker.name} ${label}`;
  const words = styleWords[grape.style];
  if (!words) throw new Error(`There are no tasting words for the style ${grape.style}`);
  // Choose the tastes by winemaker and price level, so that wines of the same grape differ.
  const first = seededNumber(maker.name, grape.tastes.length) + Math.round(level * 4);
  const [one = '', two = '', three = ''] = [0, 1, 3].map(
    (step) => grape.tastes[(first + step) % grape.tastes.length],
  );
  const feel = seededChoice(`${name} feel`, words.feels);
  const food = seededChoice(`${name} food`, words.food);
  const vintage = grape.ageingYears
    ? latestVintage - Math.min(Math.round((level - 1) * 4), 4) - (grape.ageingYears > 6 ? 1 : 0)
    : undefined;

  const listPrice = shopPrice(grape.price * level * (0.94 + seededNumber(maker.name, 18) / 100));
  const numberOfRatings = 40 + seededNumber(`${name} ratings`, 2900);
  const buyAgainShare = 0.74 + seededNumber(`${name} again`, 23) / 100;
  const score = (34 + seededNumber(`${name} score`, 64)) / 100;
  const vegan = seededNumber(`${name} vegan`, 3) > 0;

  return {
    urlString: slugOf([name, vintage ?? 'nv'].join(' ')),
    name,
    label,
    productType: 'wine',
    header: seededChoice(`${name} header`, [
      `${capitalize(feel)} ${words.colour} with ${one}, ${two} and a hint of ${three}`,
      `${capitalize(one)} and ${two}, in a ${feel} ${words.colour} from ${maker.region}`,
      `All ${one} and ${two}: ${feel}, and lovely with ${food}`,
      `A ${feel} ${words.colour} from ${maker.region}, scented with ${one} and good with ${food}`,
      `Think ${one}, think ${two}, then think about ${food}`,
    ]),
    listPrice,
    salePrice: seededNumber(`${name} sale`, 3) === 0 ? shopPrice(listPrice * 0.92) : listPrice,
    sorvinPrice: shopPrice(listPrice * (0.66 + seededNumber(`${name} member`, 12) / 100)),
    stockLevel: 24 + seededNumber(`${name} stock`, 900),
    numberOfRatings,
    wouldBuyAgain: Math.round(numberOfRatings * buyAgainShare),
    pricePeriods: 1 + seededNumber(`${name} prices`, 4),
    winemakerName: maker.name,
    winemakerUrl: maker.urlString,
    voucherEligible: true,
    wineStyle: grape.style,
    wineType: capitalize(words.colour === 'fizz' ? 'sparkling' : words.colour),
    wineGrape: grape.blend ?? grape.name.replace('Old Vine ', ''),
    vintage: vintage?.toString(),
    country: maker.country,
    region: maker.region,
    bottleSize: size,
    bottleSizeDesc: bottleNames[size],
    alcoholPercentage: grape.alcohol,
    vegan,
    vegetarian: vegan || seededNumber(`${name} vegetarian`, 2) > 0,
    recommendationScore: score,
    likeThis: score < 0.6 ? 'dislike' : 'like',
    ageingAdvice: ageing(grape, vintage),
    servingAdvice: seededChoice(`${name} serving`, words.serving),
    localFoodMatch: `${capitalize(maker.dish)}, as ${maker.name.split(' ')[0]} makes it.`,
    texts: {
      whatWeThink: htmlList([
        seededChoice(`${name} taste`, [
          `You’ll find ${one} first, then ${two}, then ${three}.`,
          `It smells of ${one} and tastes of ${two}, with ${three} at the end.`,
          `There is ${one} up front, ${three} in the middle and ${two} on the finish.`,
          `Our tasters wrote “${one}”, “${two}” and “more, please”.`,
        ]),
        seededNumber(name, 2) === 0 ? maker.land : maker.cellar,
        seededChoice(`${name} occasion`, [
          `Keep a bottle back for ${food}.`,
          `We had it with ${food}. The plates came back clean.`,
          `It wants ${food}, but it will settle for a good film.`,
          `If you like ${grape.style === 'Rose' ? 'dry rosé' : grape.name}, start here.`,
          `One for ${food}, two for the cupboard under the stairs.`,
          `Bring it out with ${food} and take the credit.`,
        ]),
      ]),
      ...allergens(name, vegan),
    },
  };
}

/**
 * Returns either one text about all allergens, or one for each allergen. As on the real back end, an empty text means
 * that the wine contains the allergen.
 */
function allergens(name: string, vegan: boolean): Record<string, string> {
  const absent = 'Does not contain this allergen.';
  if (vegan && seededNumber(`${name} advice`, 2) === 0)
    return { allergyAdvice: 'Contains sulphites.' };
  return {
    milk: vegan ? absent : '',
    egg: vegan || seededNumber(`${name} egg`, 2) ? absent : '',
    nuts: absent,
  };
}

function ageing({ ageingYears }: Grape, vintage: number | undefined): string {
  if (vintage === undefined) return 'Ready to pour. No need to wait.';
  return ageingYears < 4
    ? `At its freshest now and until the end of ${vintage + 1 + ageingYears}.`
    : `Lovely today, and better still until ${vintage + ageingYears + 2}.`;
}
