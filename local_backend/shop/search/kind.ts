import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';

/** Narrows a search down to one or more of its values. */
interface Facet<T> {
  filterName: string;
  friendlyName: string;
  valuesOf: (item: T) => string[];
  /** Where the customer reads another text than the value. */
  nameOf?: (value: string) => string;
}

/** Is either on or off. */
interface Switch<T> {
  filterName: string;
  friendlyName: string;
  value: string;
  isMet: (item: T, customer: CustomerState) => boolean;
}

interface Order<T> {
  value: string;
  friendlyName: string;
  /** The smallest comes first. */
  by: (item: T) => number | string;
}

/** One kind of thing that customers search for. */
export interface Kind<T> {
  /** What the app calls it … */
  view: string;
  /** … and where its results stand. */
  list: 'wines' | 'cases' | 'makers' | 'groups' | 'otherProducts';
  total: 'totalWines' | 'totalCases' | 'totalMakers' | 'totalGroups' | 'totalOtherProducts';
  itemType: 'product' | 'case' | 'winemaker' | 'group' | 'other';
  all: (shop: Shop) => readonly T[];
  /** By which texts it is found, beside its name. */
  textsOf: (item: T) => (string | undefined)[];
  /** Puts what is liked best first, for searches that ask for no order. */
  popularity: (item: T) => number;
  facets: Facet<T>[];
  switches: Switch<T>[];
  orders: { name: string; values: Order<T>[] }[];
  record: (item: T, customer: CustomerState, shop: Shop) => object;
}

/** The kinds stand in one list, where nobody can tell their items apart any more. */
export type AnyKind = Kind<Searchable>;

export interface Searchable {
  id?: number;
  name: string;
  urlString: string;
  sorvinPrice?: number;
}

export const kind = <T extends Searchable>(definition: Kind<T>): AnyKind =>
  definition as unknown as AnyKind;
