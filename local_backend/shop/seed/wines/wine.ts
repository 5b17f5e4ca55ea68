import type { Grape } from '../grapes.ts';
import type { Product } from '../item.ts';
import type { Maker } from '../makers/all_makers.ts';
import { capital, choose, listOf, pick, shopPrice, slugOf } from '../words.ts';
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
  const first = pick(maker.name, grape.tastes.length) + Math.round(level * 4);
  const [one = '', two = '', three = ''] = [0, 1, 3].map(
    (step) => grape.tastes[(first + step) % grape.tastes.length],
  );
  const feel = choose(`${name} feel`, words.feels);
  const food = choose(`${name} food`, words.food);
  const vintage = grape.keeps
    ? latestVintage - Math.min(Math.round((level - 1) * 4), 4) - (grape.keeps > 6 ? 1 : 0)
    : undefined;

  const listPrice = shopPrice(grape.price * level * (0.94 + pick(maker.name, 18) / 100));
  const numberOfRatings = 40 + pick(`${name} ratings`, 2900);
  const buyAgain = 0.74 + pick(`${name} again`, 23) / 100;
  const score = (34 + pick(`${name} score`, 64)) / 100;
  const vegan = pick(`${name} vegan`, 3) > 0;

  return {
    urlString: slugOf([name, vintage ?? 'nv'].join(' ')),
    name,
    label,
    productType: 'wine',
    header: choose(`${name} header`, [
      `${capital(feel)} ${words.colour} with ${one}, ${two} and a hint of ${three}`,
      `${capital(one)} and ${two}, in a ${feel} ${words.colour} from ${maker.region}`,
      `All ${one} and ${two}: ${feel}, and lovely with ${food}`,
      `A ${feel} ${words.colour} from ${maker.region}, scented with ${one} and good with ${food}`,
      `Think ${one}, think ${two}, then think about ${food}`,
    ]),
    listPrice,
    salePrice: pick(`${name} sale`, 3) === 0 ? shopPrice(listPrice * 0.92) : listPrice,
    sorvinPrice: shopPrice(listPrice * (0.66 + pick(`${name} member`, 12) / 100)),
    stockLevel: 24 + pick(`${name} stock`, 900),
    numberOfRatings,
    wouldBuyAgain: Math.round(numberOfRatings * buyAgain),
    pricePeriods: 1 + pick(`${name} prices`, 4),
    winemakerName: maker.name,
    winemakerUrl: maker.urlString,
    voucherEligible: true,
    wineStyle: grape.style,
    wineType: capital(words.colour === 'fizz' ? 'sparkling' : words.colour),
    wineGrape: grape.blend ?? grape.name.replace('Old Vine ', ''),
    vintage: vintage?.toString(),
    country: maker.country,
    region: maker.region,
    bottleSize: size,
    bottleSizeDesc: bottleNames[size],
    alcoholPercentage: grape.alcohol,
    vegan,
    vegetarian: vegan || pick(`${name} vegetarian`, 2) > 0,
    recommendationScore: score,
    likeThis: score < 0.6 ? 'dislike' : 'like',
    ageingAdvice: ageing(grape, vintage),
    servingAdvice: choose(`${name} serving`, words.serving),
    localFoodMatch: `${capital(maker.dish)}, as ${maker.name.split(' ')[0]} makes it.`,
    texts: {
      whatWeThink: listOf([
        choose(`${name} taste`, [
          `You’ll find ${one} first, then ${two}, then ${three}.`,
          `It smells of ${one} and tastes of ${two}, with ${three} at the end.`,
          `There is ${one} up front, ${three} in the middle and ${two} on the finish.`,
          `Our tasters wrote “${one}”, “${two}” and “more, please”.`,
        ]),
        pick(name, 2) === 0 ? maker.land : maker.cellar,
        choose(`${name} occasion`, [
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
 * Returns one text about all allergens, or one text for each allergen. The text for an allergen is empty if the wine
 * contains it.
 */
function allergens(name: string, vegan: boolean): Record<string, string> {
  const none = 'Does not contain this allergen.';
  if (vegan && pick(`${name} advice`, 2) === 0) return { allergyAdvice: 'Contains sulphites.' };
  return { milk: vegan ? none : '', egg: vegan || pick(`${name} egg`, 2) ? none : '', nuts: none };
}

function ageing({ keeps }: Grape, vintage: number | undefined): string {
  if (vintage === undefined) return 'Ready to pour. No need to wait.';
  return keeps < 4
    ? `At its freshest now and until the end of ${vintage + 1 + keeps}.`
    : `Lovely today, and better still until ${vintage + keeps + 2}.`;
}
