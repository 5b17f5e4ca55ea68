import type { Catalogue } from '../catalogue.ts';
import type { CustomerState } from '../customer_state.ts';
import { matchOf, opinionOf } from '../taste.ts';
import { isWineOnSale } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { wineCellaro } from './offers.ts';

/** By their names on the page that says which product stands for a first case. */
export const firstCaseProducts = { caseSize6: 58_006, dynamicProduct: 58_000 };

export const productOfCase = (bottles: number): number =>
  bottles === 6 ? firstCaseProducts.caseSize6 : firstCaseProducts.dynamicProduct;

/** A case that is put together for somebody who joins Wine Cellaro. */
export interface FirstCase {
  productId: number;
  lines: { item: Product; quantity: number; isFree: boolean }[];
  /** Bottles of each kind, if the customer has chosen them. */
  split?: Record<string, number>;
}

export interface FirstCaseWish {
  bottles: number;
  /** One of the offer's. */
  pricePointId: number;
  split?: Record<string, number>;
}

/** What a case holds unless somebody dislikes it. There is no rosé above £15. */
const usualKinds = ['Smooth Red', 'Crisp White', 'Fruity Red', 'Rich White', 'Rose'];
const bottlesForSample = 12;
const bottlesOfOneWine = 2;

/** Nothing when the shop lacks wines of a wanted kind at this price. */
export function buildFirstCase(
  wish: FirstCaseWish,
  customer: CustomerState,
  catalogue: Catalogue,
): FirstCase | undefined {
  const { bottles, pricePointId, split } = wish;
  const lines = Object.entries(split ?? usualSplit(bottles, customer)).map(([kind, quantity]) =>
    quantity === 0 ? [] : pickWines(kind, quantity, pricePointId, customer, catalogue),
  );
  if (lines.includes(undefined)) return undefined;
  const sample = bottles < bottlesForSample ? undefined : sampleFor(customer, catalogue);
  return {
    productId: productOfCase(bottles),
    lines: [
      ...lines.flatMap((each) => each ?? []),
      ...(sample ? [{ item: sample, quantity: 1, isFree: true }] : []),
    ],
    ...(split && { split }),
  };
}

function usualSplit(bottles: number, { taste }: CustomerState): Record<string, number> {
  const welcome = usualKinds.filter((kind) => opinionOf(taste, kind) >= 0);
  const kinds = welcome.length > 0 ? welcome : usualKinds;
  const favouritesFirst = kinds.toSorted((a, b) => opinionOf(taste, b) - opinionOf(taste, a));
  const split: Record<string, number> = {};
  for (let index = 0; index < bottles; index++) {
    const kind = favouritesFirst[index % kinds.length]!;
    split[kind] = (split[kind] ?? 0) + 1;
  }
  return split;
}

/** The wines of one kind that suit the customer best, a few bottles of each. */
function pickWines(
  kind: string,
  quantity: number,
  pricePointId: number,
  customer: CustomerState,
  catalogue: Catalogue,
): FirstCase['lines'] | undefined {
  const range = wineCellaro.pricePoints?.find(({ id }) => id === pricePointId);
  const { priceRangeStart = 0, priceRangeEnd = Infinity } = range ?? {};
  const scoreOf = (item: Product) => matchOf(item, customer).recommendationScore ?? 0;
  const wines = catalogue.items
    .filter(isWineOnSale)
    .filter(({ wineStyle }) => wineStyle === kind)
    .filter(
      ({ bottleSize, fineWine, sorvinOnly }) => bottleSize === 750 && !fineWine && !sorvinOnly,
    )
    .filter(({ sorvinPrice }) => sorvinPrice >= priceRangeStart && sorvinPrice < priceRangeEnd)
    .filter(({ stockLevel }) => stockLevel >= quantity)
    .toSorted((a, b) => scoreOf(b) - scoreOf(a))
    .slice(0, Math.ceil(quantity / bottlesOfOneWine));
  if (wines.length === 0) return undefined;
  const [each, rest] = [Math.floor(quantity / wines.length), quantity % wines.length];
  return wines.map((item, index) => ({
    item,
    quantity: each + (index < rest ? 1 : 0),
    isFree: false,
  }));
}

/** A bottle that the customer could take from the shop travels along. */
function sampleFor({ freeBottles }: CustomerState, catalogue: Catalogue): Product | undefined {
  const offered = freeBottles.find(({ status }) => status === 'A');
  const item = offered && catalogue.byUrl(offered.chosen);
  return item?.productType === 'wine' && item.stockLevel > 0 ? item : undefined;
}
