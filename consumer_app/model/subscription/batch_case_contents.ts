import { int, jsonModel, record, text } from '../../shared/json_model';
import { Product } from '../product/product';

/** A product and its quantity in a smaller, ready-made case. The next case of a subscription can include such cases. */
export class BatchCaseContents extends jsonModel({
  product: record(() => Product),
  quantity: int,
  type: text,
}) {}
