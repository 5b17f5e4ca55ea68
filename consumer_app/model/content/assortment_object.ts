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
  /** The item of the catalogue as unparsed JSON, until its type is known. */
  object: anything,
}) {
  /** `AssortmentService` determines the type of this object, and sets only the matching field. */
  productObject?: Product;
  caseObject?: Case;
  stringObject?: string;
}
