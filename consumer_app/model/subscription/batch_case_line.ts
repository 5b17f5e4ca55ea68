import { flag, int, jsonModel, list, record } from '../../shared/json_model';
import { Product } from '../product/product';
import { BatchCaseContents } from './batch_case_contents';

export class BatchCaseLine extends jsonModel({
  product: record(() => Product),
  caseContents: list(record(() => BatchCaseContents)),
  quantity: int,
  free: flag,
}) {}
