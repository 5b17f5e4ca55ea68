import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../orders.ts';
import { caseRecord, productRecord } from '../records/product_record.ts';
import type { Item } from '../seed/item.ts';

export interface ContentObject {
  id: number;
  name: string;
  /** The smallest comes first. */
  priority?: number;
  contentPath?: string;
  labelText?: string;
  /** For a product that is no item of the shop. */
  objectId?: number;
  /** "s" is a text and stands in `labelText`, "p" an item and stands in `object`. */
  objectType: 's' | 'p';
  object?: object;
}

export interface ContentPage {
  /** The asked path, unless the editors let another template answer. */
  templateName?: string;
  objects: ContentObject[];
  /** For what no object can say. */
  data?: object;
}

/**
 * The pages of one area, by their path. What they say can depend on who reads them. Whole addresses begin
 * with the origin under which the shop was reached. What follows an order depends on that.
 */
export type ContentPages = Readonly<
  Record<
    string,
    (customer: CustomerState, origin: string, order?: PlacedOrder) => ContentPage | undefined
  >
>;

export function texts(values: Record<string, string>): ContentPage {
  return {
    objects: Object.entries(values).map(([name, labelText], index) => ({
      id: index + 1,
      name,
      labelText,
      objectType: 's',
    })),
  };
}

/** An item on a page. The app tells products from cases by the key of the maker. */
export function itemObject(item: Item, customer: CustomerState): ContentObject {
  const { id, name, winemakerUrl = null } = item;
  const object =
    item.productType === 'case'
      ? { ...caseRecord(item, customer), winemakerUrl: undefined }
      : { ...productRecord(item, customer), winemakerUrl };
  return { id, name, objectType: 'p', object };
}
