import { flag, jsonModel, record, sparseList } from '../shared/json_model';
import { Product } from './product/product';

/** One page of a product assortment. */
export class AssortmentResponse extends jsonModel({
  moreToLoad: flag,
  products: sparseList(record(() => Product)),
}) {}
