import { caseRecord, productRecord } from '../records/product_record.ts';
import { isRealWine } from '../seed/item.ts';
import type { Item, Product, WineCase } from '../seed/item.ts';
import { kind } from './kind.ts';

const prices = [
  { value: '0-10', name: 'Up to £10', below: 10 },
  { value: '10-15', name: '£10 to £15', below: 15 },
  { value: '15-25', name: '£15 to £25', below: 25 },
  { value: '25-', name: '£25 and above', below: Infinity },
];

const typeNames: Record<string, string> = {
  beer: 'Beer',
  spirit: 'Spirits',
  oil: 'Olive oil',
  'non wine': 'Gifts',
};

const some = (value: string | undefined) => (value === undefined ? [] : [value]);
const likedShare = ({ numberOfRatings, stockLevel, wouldBuyAgain }: Item) =>
  (stockLevel > 0 ? 1 : 0) + wouldBuyAgain / (numberOfRatings + 50);

const priceOrders = [
  {
    value: 'popularity',
    friendlyName: 'Most popular',
    sortKey: ({ wouldBuyAgain }: Item) => -wouldBuyAgain,
  },
  {
    value: 'priceLow',
    friendlyName: 'Price: low to high',
    sortKey: ({ sorvinPrice }: Item) => sorvinPrice,
  },
  {
    value: 'priceHigh',
    friendlyName: 'Price: high to low',
    sortKey: ({ sorvinPrice }: Item) => -sorvinPrice,
  },
];

export const wines = kind<Product>({
  view: 'Wines',
  list: 'wines',
  total: 'totalWines',
  itemType: 'product',
  all: ({ catalogue }) => catalogue.items.filter(isRealWine),
  textsOf: (wine) => [
    wine.wineGrape,
    wine.country,
    wine.region,
    wine.wineStyle,
    wine.wineType,
    wine.winemakerName,
  ],
  popularity: likedShare,
  facets: [
    {
      filterName: 'filterWineType',
      friendlyName: 'Type',
      valuesOf: ({ wineType }) => some(wineType === 'Wine' ? 'Dessert & Fortified' : wineType),
    },
    {
      filterName: 'filterWineStyle',
      friendlyName: 'Style',
      valuesOf: ({ wineStyle }) => some(wineStyle),
      nameOf: (style) => (style === 'Rose' ? 'Rosé' : style),
    },
    {
      filterName: 'filterGrape',
      friendlyName: 'Grape',
      valuesOf: ({ wineGrape = '' }) => wineGrape.split(', ').filter(Boolean),
    },
    {
      filterName: 'filterCountry',
      friendlyName: 'Country',
      valuesOf: ({ country }) => some(country),
    },
    {
      filterName: 'filterPrice',
      friendlyName: 'Price',
      valuesOf: ({ sorvinPrice }) => some(prices.find(({ below }) => sorvinPrice < below)?.value),
      nameOf: (value) => prices.find((price) => price.value === value)?.name ?? value,
    },
  ],
  toggles: [
    {
      filterName: 'filterRecommended',
      friendlyName: 'Recommended for you',
      value: 'true',
      isMet: ({ recommendationScore = 0 }) => recommendationScore > 0.6,
    },
    {
      filterName: 'filterWineFineWine',
      friendlyName: 'Fine wine',
      value: 'Fine Wine',
      isMet: ({ fineWine }) => fineWine === true,
    },
    {
      filterName: 'filterVegan',
      friendlyName: 'Vegan',
      value: 'true',
      isMet: ({ vegan }) => vegan === true,
    },
  ],
  orders: [
    {
      name: 'sortWines',
      values: [
        {
          value: 'recommendation',
          friendlyName: 'Recommended for you',
          sortKey: ({ recommendationScore = 0 }) => -recommendationScore,
        },
        ...priceOrders,
      ],
    },
    {
      name: 'sortVintage',
      values: [
        {
          value: 'young',
          friendlyName: 'Youngest first',
          sortKey: ({ vintage }) => -Number(vintage ?? 0),
        },
        {
          value: 'old',
          friendlyName: 'Oldest first',
          sortKey: ({ vintage }) => Number(vintage ?? 9999),
        },
      ],
    },
  ],
  record: productRecord,
});

export const otherProducts = kind<Product>({
  view: 'Other Products',
  list: 'otherProducts',
  total: 'totalOtherProducts',
  itemType: 'other',
  all: ({ catalogue }) =>
    catalogue.items.filter(
      (item): item is Product => item.productType !== 'wine' && item.productType !== 'case',
    ),
  textsOf: (product) => [typeNames[product.productType], product.country, product.winemakerName],
  popularity: likedShare,
  facets: [
    {
      filterName: 'filterProductType',
      friendlyName: 'Type',
      valuesOf: ({ productType }) => [productType],
      nameOf: (type) => typeNames[type] ?? type,
    },
  ],
  toggles: [],
  orders: [{ name: 'sortWines', values: priceOrders }],
  record: productRecord,
});

export const cases = kind<WineCase>({
  view: 'Cases',
  list: 'cases',
  total: 'totalCases',
  itemType: 'case',
  all: ({ catalogue }) =>
    catalogue.items.filter(
      (item): item is WineCase => item.productType === 'case' && !item.preOrder,
    ),
  textsOf: ({ caseType, contents, winemakerName }) => [
    caseType,
    winemakerName,
    ...contents.flatMap(({ product }) => [product.wineGrape, product.winemakerName]),
  ],
  popularity: likedShare,
  facets: [
    {
      filterName: 'filterCaseColour',
      friendlyName: 'Colour',
      valuesOf: ({ caseType }) => [caseType],
    },
  ],
  toggles: [
    {
      filterName: 'filterFreeDelivery',
      friendlyName: 'Free delivery',
      value: 'true',
      isMet: ({ freeDelivery }) => freeDelivery === true,
    },
  ],
  orders: [{ name: 'sortCases', values: priceOrders }],
  record: caseRecord,
});
