import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../placed_order.ts';
import { caseRecord, productRecord } from '../records/product_record.ts';
import type { Item } from '../seed/item.ts';

export interface ContentObject {
  id: number;
  name: string;
  /** Sorts the suggested monthly savings: the smallest value comes first. */
  priority?: number;
  contentPath?: string;
  labelText?: string;
  /** The id of a product that isn't in the catalogue, and therefore has no `object`. */
  objectId?: number;
  /** "s" for a text or another value, "p" for a product or a case. */
  objectType: 's' | 'p';
  object?: object;
}

export interface ContentPage {
  /** Names the version of the page that this customer gets. By default, the path that the app has requested. */
  templateName?: string;
  objects: ContentObject[];
  /** The products that the customer can reserve after an order. */
  data?: object;
}

/**
 * Content pages by path, each as a function that returns the page for a customer. `origin` is the URL of this server.
 * `order` is the order whose id the request contains, if any.
 */
export type ContentPages = Readonly<
  Record<
    string,
    (customer: CustomerState, origin: string, order?: PlacedOrder) => ContentPage | undefined
  >
>;

export function textPage(values: Record<string, string>): ContentPage {
  return {
    objects: Object.entries(values).map(([name, labelText], index) => ({
      id: index + 1,
      name,
      labelText,
      objectType: 's',
    })),
  };
}

/**
 * Returns a product or a case as an object for a content page. The app takes an object with the key `winemakerUrl` for
 * a product, so a case must not have it.
 */
export function itemObject(item: Item, customer: CustomerState): ContentObject {
  const { id, name, winemakerUrl = null } = item;
  const object =
    item.productType === 'case'
      ? { ...caseRecord(item, customer), winemakerUrl: undefined }
      : { ...productRecord(item, customer), winemakerUrl };
  return { id, name, objectType: 'p', object };
}
