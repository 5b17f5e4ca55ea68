import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';

/** A filter with several values, such as the country. */
interface Facet<T> {
  filterName: string;
  friendlyName: string;
  valuesOf: (item: T) => string[];
  /** Set if customers see another text than `value`. */
  nameOf?: (value: string) => string;
}

/** A filter that is either on or off. */
interface Switch<T> {
  filterName: string;
  friendlyName: string;
  value: string;
  isMet: (item: T, customer: CustomerState) => boolean;
}

interface Order<T> {
  value: string;
  friendlyName: string;
  /** Items with the smallest value come first. */
  by: (item: T) => number | string;
}

/** A kind of search result, such as wines, cases or groups. */
export interface Kind<T> {
  /** The app's name for this kind. */
  view: string;
  /** The key of the results in the response. */
  list: 'wines' | 'cases' | 'makers' | 'groups' | 'otherProducts';
  total: 'totalWines' | 'totalCases' | 'totalMakers' | 'totalGroups' | 'totalOtherProducts';
  itemType: 'product' | 'case' | 'winemaker' | 'group' | 'other';
  all: (shop: Shop) => readonly T[];
  /** The texts to search besides the name. */
  textsOf: (item: T) => (string | undefined)[];
  /** Puts the most popular of equally good matches first, unless the app requests a sort order. */
  popularity: (item: T) => number;
  facets: Facet<T>[];
  switches: Switch<T>[];
  orders: { name: string; values: Order<T>[] }[];
  record: (item: T, customer: CustomerState, shop: Shop) => object;
}

/** All kinds are in one list, where TypeScript can't distinguish the types of their items. */
export type AnyKind = Kind<Searchable>;

export interface Searchable {
  id?: number;
  name: string;
  urlString: string;
  sorvinPrice?: number;
}

export const kind = <T extends Searchable>(definition: Kind<T>): AnyKind =>
  definition as unknown as AnyKind;
