import { int, jsonModel, record, text } from '../../shared/json_model';
import { Product } from '../product/product';

/** The bottles of a case that is itself a line of the next one. */
export class BatchCaseContents extends jsonModel({
  product: record(() => Product),
  quantity: int,
  type: text,
}) {}
