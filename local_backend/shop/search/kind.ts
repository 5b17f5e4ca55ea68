import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';

/** A filter from which customers choose one or more values, such as countries. */
interface Facet<T> {
  filterName: string;
  friendlyName: string;
  valuesOf: (item: T) => string[];
  /** Returns the text that customers see for a value of this filter. Without `nameOf`, they see the value itself. */
  nameOf?: (value: string) => string;
}

/** A filter that is either on or off. */
interface Toggle<T> {
  filterName: string;
  friendlyName: string;
  value: string;
  isMet: (item: T, customer: CustomerState) => boolean;
}

interface Order<T> {
  value: string;
  friendlyName: string;
  /** Items with the smallest key come first. */
  sortKey: (item: T) => number | string;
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
  /** Returns the texts that are searched in addition to the name. */
  textsOf: (item: T) => (string | undefined)[];
  /** Decides the order of equally good matches: the highest number comes first. */
  popularity: (item: T) => number;
  facets: Facet<T>[];
  toggles: Toggle<T>[];
  orders: { name: string; values: Order<T>[] }[];
  record: (item: T, customer: CustomerState, shop: Shop) => object;
}

/** A kind of search result, whatever the type of its items. Needed for lists that contain several kinds. */
export type AnyKind = Kind<Searchable>;

export interface Searchable {
  id?: number;
  name: string;
  urlString: string;
  sorvinPrice?: number;
}

export const kind = <T extends Searchable>(definition: Kind<T>): AnyKind =>
  definition as unknown as AnyKind;
