import type { CustomerState } from '../customer_state.ts';
import type { PlacedOrder } from '../placed_order.ts';
import { caseRecord, productRecord } from '../records/product_record.ts';
import type { Item } from '../seed/item.ts';

export interface ContentObject {
  id: number;
  name: string;
  /** Objects with a smaller priority come first. */
  priority?: number;
  contentPath?: string;
  labelText?: string;
  /** Set for a product that isn't in the catalogue. */
  objectId?: number;
  /** "s": a text, in `labelText`. "p": an item, in `object`. */
  objectType: 's' | 'p';
  object?: object;
}

export interface ContentPage {
  /** The template that the editors chose for this customer. The requested path if missing. */
  templateName?: string;
  objects: ContentObject[];
  /** Data that doesn't fit into `objects`. */
  data?: object;
}

/**
 * The content pages of one area, by path. Each function returns the page for the customer who requests it. `origin` is
 * this server's, for URLs on the page. `order` is set if the app requests the page after an order.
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

/** Returns a page's object for an item. The app recognises a product by `winemakerUrl`, which a case must not have. */
export function itemObject(item: Item, customer: CustomerState): ContentObject {
  const { id, name, winemakerUrl = null } = item;
  const object =
    item.productType === 'case'
      ? { ...caseRecord(item, customer), winemakerUrl: undefined }
      : { ...productRecord(item, customer), winemakerUrl };
  return { id, name, objectType: 'p', object };
}
