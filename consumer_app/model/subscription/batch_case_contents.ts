import { int, jsonModel, record, text } from '../../shared/json_model';
import { Product } from '../product/product';

/**
 * A product and its quantity, within a ready-made case. The next delivery can contain such cases beside single bottles.
 */
export class BatchCaseContents extends jsonModel({
  product: record(() => Product),
  quantity: int,
  type: text,
}) {}
