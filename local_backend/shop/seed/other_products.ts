import type { Product } from './item.ts';
import { htmlList, seededNumber, slugOf } from './words.ts';

type OtherProduct = Omit<Product, 'id' | 'productFamily'>;

interface Wanted extends Partial<OtherProduct> {
  productType: Exclude<Product['productType'], 'wine'>;
  label: string;
  listPrice: number;
  sorvinPrice: number;
  header: string;
  points: string[];
}

const breweries = {
  wrackline: { winemakerName: 'Wrackline Brewing', winemakerUrl: 'wrackline-brewing' },
  thornkettle: { winemakerName: 'Thornkettle Beer', winemakerUrl: 'thornkettle-beer' },
};
const can = {
  productType: 'beer',
  bottleSize: 440,
  bottleSizeDesc: '44cl',
  country: 'England',
} as const;
const spirit = { productType: 'spirit', bottleSize: 700, bottleSizeDesc: '70cl' } as const;

const wanted: Wanted[] = [
  {
    ...can,
    ...breweries.wrackline,
    urlString: 'beer-pale-ale',
    label: 'Low Tide Pale Ale',
    alcoholPercentage: 4.2,
    listPrice: 3.49,
    sorvinPrice: 2.79,
    header: 'Grapefruit, biscuit and a sea breeze',
    points: [
      'Brewed in a boat shed with the doors open.',
      'Dry-hopped twice, because once was forgotten.',
    ],
  },
  {
    ...can,
    ...breweries.wrackline,
    label: 'Driftwood Porter',
    alcoholPercentage: 5.4,
    listPrice: 3.79,
    sorvinPrice: 2.99,
    header: 'Dark chocolate and a curl of smoke',
    points: ['The malt is smoked over wood from the beach.'],
  },
  {
    ...can,
    ...breweries.wrackline,
    label: 'Foghorn Lager',
    alcoholPercentage: 4.6,
    listPrice: 3.29,
    sorvinPrice: 2.59,
    header: 'Clean, cold and hard to miss',
    points: ['Six weeks in the tank, which is five more than most.'],
  },
  {
    ...can,
    ...breweries.thornkettle,
    label: 'Hedge School Saison',
    alcoholPercentage: 5.8,
    listPrice: 3.99,
    sorvinPrice: 3.19,
    header: 'Peppery, dry and full of hedgerow',
    points: ['Wild yeast from a blackthorn behind the brewery does all the work.'],
  },
  {
    ...can,
    ...breweries.thornkettle,
    label: 'Ploughman’s IPA',
    alcoholPercentage: 5.9,
    listPrice: 3.99,
    sorvinPrice: 3.19,
    header: 'Mango, pine and a bitter snap at the end',
    points: ['Best with strong cheese and muddy boots.'],
  },
  {
    ...can,
    ...breweries.thornkettle,
    label: 'Small Hours Stout',
    alcoholPercentage: 6.2,
    listPrice: 4.29,
    sorvinPrice: 3.49,
    header: 'Espresso, oats and a soft, creamy head',
    points: ['Made at night, when the electricity is cheap and the radio is good.'],
    stockLevel: 0,
  },
  {
    ...spirit,
    urlString: 'spirit-gin',
    winemakerName: 'Hollowmere Still',
    winemakerUrl: 'hollowmere-still',
    label: 'Marsh Samphire Gin',
    country: 'England',
    region: 'Norfolk',
    alcoholPercentage: 42,
    listPrice: 36.99,
    sorvinPrice: 29.99,
    header: 'Juniper first, then lemon, then a clean lick of salt',
    points: ['Two hundred litres at a time, in a copper still called Doreen.'],
  },
  {
    ...spirit,
    winemakerName: 'Hollowmere Still',
    winemakerUrl: 'hollowmere-still',
    label: 'Bramble Gin Liqueur',
    country: 'England',
    region: 'Norfolk',
    alcoholPercentage: 24,
    listPrice: 27.99,
    sorvinPrice: 21.99,
    header: 'Blackberries picked by the distiller’s entire family',
    points: ['A splash turns any fizz into a party.'],
  },
  {
    ...spirit,
    winemakerName: 'Sandro Belcolletti',
    winemakerUrl: 'sandro-belcolletti',
    label: 'Grappa di Moscato',
    country: 'Italy',
    region: 'Piedmont',
    alcoholPercentage: 40,
    listPrice: 32.99,
    sorvinPrice: 25.99,
    header: 'Grapes, flowers and a proper nightcap',
    points: ['Distilled from the skins that his Moscato leaves behind.'],
  },
  {
    productType: 'oil',
    urlString: 'oil-olive',
    winemakerName: 'Chiara Montevago',
    winemakerUrl: 'chiara-montevago',
    label: 'First Press Olive Oil',
    country: 'Italy',
    region: 'Tuscany',
    bottleSize: 500,
    bottleSizeDesc: '50cl',
    listPrice: 19.99,
    sorvinPrice: 15.99,
    header: 'Green, peppery and pressed the day that it was picked',
    points: ['Pour it over white beans, toast or simply everything.'],
  },
  {
    productType: 'oil',
    winemakerName: 'Marisol Vega',
    winemakerUrl: 'marisol-vega',
    label: 'Olive Oil from the Windbreak',
    country: 'Spain',
    region: 'Campo de Borja',
    bottleSize: 500,
    bottleSizeDesc: '50cl',
    listPrice: 14.99,
    sorvinPrice: 11.99,
    header: 'Soft, almondy and grown to keep the wind off the Garnacha',
    points: ['The trees were planted as a fence. They got ideas.'],
  },
  {
    productType: 'non wine',
    urlString: 'non-wine-glasses',
    label: 'Everyday Wine Glasses, Set of Four',
    bottleSize: 0,
    listPrice: 34.99,
    sorvinPrice: 27.99,
    header: 'One shape for every wine, and the dishwasher is allowed',
    points: [
      'Thin at the rim, sturdy at the stem.',
      'If one breaks in the first year, we send another.',
    ],
  },
  {
    productType: 'non wine',
    label: 'Waiter’s Friend Corkscrew',
    bottleSize: 0,
    listPrice: 12.99,
    sorvinPrice: 9.99,
    header: 'Two steps, no tears, fits in any drawer',
    points: ['The same one that our buyers carry.'],
  },
  {
    productType: 'non wine',
    urlString: 'non-wine-gift-voucher',
    label: 'Gift Voucher, £50',
    bottleSize: 0,
    listPrice: 50,
    sorvinPrice: 50,
    header: 'The right bottle, chosen by the right person',
    points: ['Arrives by e-mail within minutes, with your message.'],
    electronic: true,
    stockLevel: 9999,
  },
  {
    productType: 'non wine',
    urlString: 'non-wine-tasting-ticket',
    label: 'Ticket: Meet the Winemakers, Bristol',
    bottleSize: 0,
    listPrice: 25,
    sorvinPrice: 18,
    header: 'Thirty winemakers, ninety wines, one very good afternoon',
    points: ['Your ticket comes by e-mail.', 'Bring a friend, and leave the car at home.'],
    electronic: true,
    stockLevel: 120,
  },
  {
    ...can,
    ...breweries.thornkettle,
    label: 'Windfall Sour',
    alcoholPercentage: 4.4,
    listPrice: 3.99,
    sorvinPrice: 3.19,
    header: 'Sharp as a green apple, and gone as quickly',
    points: ['Whatever falls off the neighbours’ trees goes in.'],
  },
  {
    ...can,
    ...breweries.thornkettle,
    label: 'Slow Train Mild',
    alcoholPercentage: 3.6,
    listPrice: 3.49,
    sorvinPrice: 2.79,
    header: 'Toast, toffee and no hurry at all',
    points: ['The four of them drink this one themselves.'],
  },
  {
    ...spirit,
    winemakerName: 'Fernhollow Liqueurs',
    winemakerUrl: 'fernhollow-liqueurs',
    label: 'Damson Cordial',
    country: 'England',
    region: 'Shropshire',
    alcoholPercentage: 22,
    listPrice: 21.99,
    sorvinPrice: 16.99,
    header: 'A hedgerow in a small glass',
    points: ['Good over ice, and better over ice cream.'],
  },
];

export const otherProducts: OtherProduct[] = wanted.map(complete);

function complete({ points, ...product }: Wanted): OtherProduct {
  const name = product.winemakerName ? `${product.winemakerName} ${product.label}` : product.label;
  const numberOfRatings = 20 + seededNumber(name, 400);
  return {
    urlString: slugOf(name),
    name,
    salePrice: product.listPrice,
    stockLevel: 60 + seededNumber(name, 300),
    numberOfRatings,
    wouldBuyAgain: Math.round(numberOfRatings * 0.88),
    pricePeriods: 1,
    bottleSize: 0,
    voucherEligible: !product.electronic,
    ...product,
    texts: {
      whatWeThink: htmlList(points),
      ...(product.productType === 'beer' ? { allergyAdvice: 'Contains barley.' } : {}),
    },
  };
}
