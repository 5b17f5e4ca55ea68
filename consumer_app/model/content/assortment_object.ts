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
  /** The item of the catalogue as it came, until it is known what it is. */
  object: anything,
}) {
  /** The item or the text itself, once `AssortmentService` has found out which of these it is. */
  productObject?: Product;
  caseObject?: Case;
  stringObject?: string;
}
