import { int, jsonModel, record, text } from '../../shared/json_model';
import { Product } from '../product/product';

/** A product and its quantity, in a case that is itself a line of the next delivery. */
export class BatchCaseContents extends jsonModel({
  product: record(() => Product),
  quantity: int,
  type: text,
}) {}
