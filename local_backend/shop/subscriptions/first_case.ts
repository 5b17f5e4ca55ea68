import type { Catalogue } from '../catalogue.ts';
import { matchOf, opinionOf } from '../taste.ts';
import type { Taster } from '../taste.ts';
import type { FreeBottleOffer } from '../seed/free_bottles.ts';
import { isRealWine } from '../seed/item.ts';
import type { Product } from '../seed/item.ts';
import { wineCellaro } from './offers.ts';

/**
 * The product ids for ordering a first case: one for cases of 6 bottles, the other for all other sizes. The app loads
 * these ids from a content page.
 */
export const firstCaseProducts = { caseSize6: 58_006, dynamicProduct: 58_000 };

export const productOfCase = (bottles: number): number =>
  bottles === 6 ? firstCaseProducts.caseSize6 : firstCaseProducts.dynamicProduct;

/** The first case of a Wine Cellaro subscription, assembled for one customer. */
export interface FirstCase {
  productId: number;
  lines: { item: Product; quantity: number; isFree: boolean }[];
  /** The number of bottles of each kind, if the customer has chosen them. */
  split?: Record<string, number>;
}

export interface FirstCaseRequest {
  bottles: number;
  /** The id of the chosen price range, from the offer's `pricePoints`. */
  pricePointId: number;
  split?: Record<string, number>;
}

interface NewMember extends Taster {
  readonly freeBottles: readonly FreeBottleOffer[];
}

/**
 * The kinds of wine in a first case if the customer hasn't chosen any. `defaultSplit` leaves out those that the
 * customer dislikes, unless they dislike all. In the highest price range, the shop has no rosé, so it refuses first
 * cases with rosé.
 */
const defaultKinds = ['Smooth Red', 'Crisp White', 'Fruity Red', 'Rich White', 'Rose'];
const bottlesForSample = 12;
const bottlesOfOneWine = 2;

/** Returns `undefined` if the shop has no wine of a wanted kind in the chosen price range. */
export function buildFirstCase(
  request: FirstCaseRequest,
  customer: NewMember,
  catalogue: Catalogue,
): FirstCase | undefined {
  const { bottles, pricePointId, split } = request;
  const lines = Object.entries(split ?? defaultSplit(bottles, customer)).map(([kind, quantity]) =>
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

function defaultSplit(bottles: number, { taste }: Taster): Record<string, number> {
  const acceptedKinds = defaultKinds.filter((kind) => opinionOf(taste, kind) >= 0);
  const kinds = acceptedKinds.length > 0 ? acceptedKinds : defaultKinds;
  const favouritesFirst = kinds.toSorted((a, b) => opinionOf(taste, b) - opinionOf(taste, a));
  const split: Record<string, number> = {};
  for (let index = 0; index < bottles; index++) {
    const kind = favouritesFirst[index % kinds.length]!;
    split[kind] = (split[kind] ?? 0) + 1;
  }
  return split;
}

/** Returns `quantity` bottles of one kind: the wines that suit the customer best, if possible two bottles of each. */
function pickWines(
  kind: string,
  quantity: number,
  pricePointId: number,
  customer: Taster,
  catalogue: Catalogue,
): FirstCase['lines'] | undefined {
  const range = wineCellaro.pricePoints?.find(({ id }) => id === pricePointId);
  const { priceRangeStart = 0, priceRangeEnd = Infinity } = range ?? {};
  const scoreOf = (item: Product) => matchOf(item, customer).recommendationScore ?? 0;
  const wines = catalogue.items
    .filter(isRealWine)
    .filter(({ wineStyle }) => wineStyle === kind)
    .filter(
      ({ bottleSize, fineWine, sorvinOnly }) => bottleSize === 750 && !fineWine && !sorvinOnly,
    )
    .filter(({ sorvinPrice }) => sorvinPrice >= priceRangeStart && sorvinPrice < priceRangeEnd)
    .filter(({ stockLevel }) => stockLevel >= quantity)
    .toSorted((a, b) => scoreOf(b) - scoreOf(a))
    .slice(0, Math.ceil(quantity / bottlesOfOneWine));
  if (wines.length === 0) return undefined;
  const [perWine, remainder] = [Math.floor(quantity / wines.length), quantity % wines.length];
  return wines.map((item, index) => ({
    item,
    quantity: perWine + (index < remainder ? 1 : 0),
    isFree: false,
  }));
}

/**
 * Returns the free wine that the shop has offered to the customer. `buildFirstCase` adds a bottle of it to cases of 12
 * or more.
 */
function sampleFor({ freeBottles }: NewMember, catalogue: Catalogue): Product | undefined {
  const offered = freeBottles.find(({ status }) => status === 'A');
  const item = offered && catalogue.byUrl(offered.chosen);
  return item?.productType === 'wine' && item.stockLevel > 0 ? item : undefined;
}
