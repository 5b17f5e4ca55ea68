import { anything, int, jsonModel, text } from '../../shared/json_model';
import type { Case } from '../product/case';
import type { Product } from '../product/product';

/** One object of a content page: a text, or an item of the catalogue. */
export class AssortmentObject extends jsonModel({
  id: int,
  priority: int,
  name: text,
  contentPath: text,
  labelText: text,
  assortment: anything,
  fulfilmentCentre: anything,
  objectId: int,
  objectType: text,
  /** An item of the catalogue, as unparsed JSON. */
  object: anything,
}) {
  /**
   * `AssortmentService` parses the object into one of these fields, depending on its type: `productObject`,
   * `caseObject` or `stringObject`.
   */
  productObject?: Product;
  caseObject?: Case;
  stringObject?: string;
}
