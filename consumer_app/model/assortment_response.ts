import { flag, jsonModel, record, sparseList } from '../shared/json_model';
import { Product } from './product/product';

/** One page of an assortment, a list of products that the shop's editors maintain. */
export class AssortmentResponse extends jsonModel({
  moreToLoad: flag,
  products: sparseList(record(() => Product)),
}) {}
