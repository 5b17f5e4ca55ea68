import { date, flag, int, jsonModel, record, text } from '../../shared/json_model';
import { Product } from '../product/product';
import { BatchRun } from './batch_run';

/** A product that can replace a bottle in the next case. */
export class BatchSwapProduct extends jsonModel({
  id: int,
  productId: int,
  productFamilyId: int,
  stockStrategyCode: text,
  availableStock: int,
  fulfilmentCentreId: int,
  createdDate: date,
  modifiedDate: date,
  batchRun: record(() => BatchRun),
  free: flag,
  product: record(() => Product),
}) {}
