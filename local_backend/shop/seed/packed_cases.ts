import type { CaseLine, WineCase } from './item.ts';
import { productAt, seedProducts } from './products.ts';
import { seededNumber } from './words.ts';

/** A case before its price and size are calculated from the contents. */
interface PackedCase extends Partial<WineCase> {
  urlString: string;
  name: string;
  header: string;
  contents: CaseLine[];
}

export const packedCases: PackedCase[] = [
  {
    urlString: 'case-mixed',
    name: 'The Cellar Door Dozen',
    header: 'Six reds, four whites, two surprises, and not a dull one among them',
    contents: [
      ...lines(2, 'Fruity Red', 'Big Red', 'Smooth Red', 'Crisp White', 'Rich White', 'Rose'),
    ],
  },
  {
    urlString: 'case-reds',
    name: 'Twelve Reds for Long Evenings',
    caseType: 'Red',
    header: 'From light and juicy to dark and brooding, in that order',
    contents: lines(3, 'Fruity Red', 'Smooth Red', 'Big Red', 'Smooth Red'),
    discounted: true,
  },
  {
    urlString: 'case-whites',
    name: 'Six Whites for the Fridge Door',
    caseType: 'White',
    header: 'Crisp ones for Tuesday, rich ones for Saturday',
    contents: lines(2, 'Crisp White', 'Fruity White', 'Rich White'),
  },
  {
    urlString: 'case-beer',
    name: 'The Boat Shed Beer Box',
    caseType: 'Beer',
    header: 'Twelve cans from two tiny breweries who borrow each other’s forklift',
    contents: [
      'beer-pale-ale',
      'wrackline-brewing-driftwood-porter',
      'thornkettle-beer-ploughmans-ipa',
    ]
      .map(productAt)
      .map((product) => ({ product, quantity: 4 })),
  },
  {
    urlString: 'case-free-delivery',
    name: 'The Welcome Six',
    header: 'Our six most reordered wines, brought to your door for nothing',
    contents: lines(
      1,
      'Fruity Red',
      'Smooth Red',
      'Big Red',
      'Crisp White',
      'Fruity White',
      'Rose',
    ),
    freeDelivery: true,
  },
  {
    urlString: 'case-special-delivery',
    name: 'Friday Night Fizz Six',
    caseType: 'Sparkling',
    header: 'Order by the cut-off and it’s with you for the weekend',
    contents: lines(2, 'Sparkling', 'Sparkling', 'Sparkling'),
    specialDelivery: true,
  },
  {
    urlString: 'case-free-and-special-delivery',
    name: 'The Last-Minute Party Dozen',
    header: 'Quick, free and big enough for the whole street',
    contents: lines(3, 'Sparkling', 'Rose', 'Fruity Red', 'Crisp White'),
    freeDelivery: true,
    specialDelivery: true,
  },
  {
    urlString: 'case-3-pack',
    name: 'Three from the Mountains',
    caseSize: '3-pack',
    header: 'Three bottles, three altitudes, one gift box',
    contents: lines(1, 'Smooth Red', 'Fruity White', 'Fruity Red'),
  },
  {
    urlString: 'case-free-bottle',
    name: 'Eleven and One on Us',
    header: 'Pay for eleven. The twelfth is from our buyers, with love',
    contents: [
      ...lines(1, 'Rich White').map((line) => ({ ...line, isFree: true })),
      ...lines(1, 'Sparkling', 'Rose'),
      ...lines(3, 'Fruity Red', 'Big Red', 'Crisp White'),
    ],
  },
  {
    urlString: 'case-one-left',
    name: 'The Back of the Warehouse Six',
    header: 'We moved a shelf and found one more',
    contents: lines(2, 'Big Red', 'Smooth Red', 'Rich White'),
    stockLevel: 1,
  },
  {
    urlString: 'case-sold-out',
    name: 'The Harvest Supper Dozen',
    header: 'Gone until the next harvest, like the tomatoes',
    contents: lines(4, 'Fruity Red', 'Smooth Red', 'Rich White'),
    stockLevel: 0,
  },
  {
    urlString: 'case-sorvin-only',
    name: 'The Sorvins’ Thank-You Six',
    header: 'Wines that would not exist without you, at a price that says so',
    contents: lines(1, 'Big Red', 'Smooth Red', 'Fruity Red', 'Rich White', 'Crisp White', 'Rose'),
    sorvinOnly: true,
  },
  {
    urlString: 'case-pre-order',
    name: 'Thibault Marescal’s Next Vintage',
    caseType: 'Red',
    header: 'Still in barrel, already spoken for: six bottles of the new Grand Talus',
    contents: [{ product: productAt('wine-fine'), quantity: 6 }],
    preOrder: true,
    arrivesIn: 150,
  },
  {
    urlString: 'case-pre-order-fizz',
    name: 'Imogen Fairlight’s First Release',
    caseType: 'Sparkling',
    header: 'Three years under the Downs, and out this summer',
    contents: [{ product: productAt('imogen-fairlight-classic-english-brut-nv'), quantity: 6 }],
    preOrder: true,
    arrivesIn: 210,
  },
  {
    urlString: 'case-group-deal',
    name: 'Joaquín Altaverde’s Corner Plot Dozen',
    caseType: 'Red',
    header: 'He has room for 400 more cases. Find the buyers, and he’ll drop the price',
    winemakerName: 'Joaquín Altaverde',
    winemakerUrl: 'joaquin-altaverde',
    contents: [{ product: productAt('wine-reservable'), quantity: 12 }],
    texts: {
      winemakerTickPoints: [
        'Twelve bottles of the Malbec that sells out every year',
        'The price falls for everybody once 200 of you are in',
        'Joaquín gets the money in time for the harvest',
        'Delivered straight from the ship',
        'Nothing to pay if the deal falls through',
        'Money back on any bottle that you don’t love',
      ].join('\n'),
    },
  },
  {
    urlString: '12-bottle-brasko',
    name: 'The Brasko Twelve',
    header: 'A new dozen every season, chosen by the Brasko tasting team',
    contents: lines(
      2,
      'Smooth Red',
      'Fruity Red',
      'Big Red',
      'Crisp White',
      'Fruity White',
      'Rose',
    ),
  },
  {
    urlString: 'fenward-club-case',
    name: 'The Fenward Case',
    header: 'Grown-up wines for people who have stopped counting grape varieties',
    contents: lines(2, 'Rich White', 'Smooth Red', 'Big Red'),
  },
  {
    urlString: 'case-pre-order-sold-out',
    name: 'Iker Zubialdea’s Barrel Nine',
    caseType: 'Red',
    header: 'One barrel, fifty cases, and every one of them has a name on it',
    contents: [{ product: productAt('wine-one-left'), quantity: 6 }],
    preOrder: true,
    arrivesIn: 90,
    stockLevel: 0,
  },
  {
    urlString: 'case-pre-order-no-price',
    name: 'The Harvest Surprise',
    header: 'Twelve wines that have yet to be picked. The price comes with the grapes',
    contents: lines(2, 'Fruity Red', 'Big Red', 'Smooth Red', 'Crisp White', 'Rich White', 'Rose'),
    preOrder: true,
    arrivesIn: 300,
    hasNoPreOrderPrice: true,
  },
  // Customers can't buy the following cases: only clubs send them.
  {
    urlString: 'tirrell-club-case',
    name: 'The Tirrell Case',
    header: 'Once a year, in the week when nobody has time to choose wine',
    contents: lines(2, 'Big Red', 'Smooth Red', 'Rich White'),
    stockLevel: 0,
  },
  {
    urlString: 'ashmere-club-case',
    name: 'The Ashmere Case',
    header: 'Six plain good wines a season. No gifts, no leaflets, no fuss',
    contents: lines(2, 'Fruity Red', 'Crisp White', 'Rose'),
    stockLevel: 0,
  },
  {
    urlString: 'lowick-club-case',
    name: 'The Lowick Case',
    header: 'Our youngest club is still doing its sums',
    contents: lines(2, 'Smooth Red', 'Fruity White', 'Rich White'),
    stockLevel: 0,
  },
];

/**
 * Returns one wine of each style, `quantity` bottles each. Chooses only wines whose `urlString` ends with a vintage or
 * "nv": the others are for special tests.
 */
function lines(quantity: number, ...styles: string[]): CaseLine[] {
  return styles.map((style, index) => {
    const candidates = seedProducts.filter(
      (product) => product.wineStyle === style && /-\d{4}$|-nv$/.test(product.urlString),
    );
    const product =
      candidates[seededNumber(`${styles.join()} ${quantity} ${index}`, candidates.length)];
    if (!product) throw new Error(`There is no wine of the style ${style}`);
    return { product, quantity };
  });
}
