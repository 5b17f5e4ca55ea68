import { jsonModel, list, record } from '../../shared/json_model';
import { BatchSwapProduct } from './batch_swap_product';

/** The products that can replace a bottle in the next case. */
export class SubscriptionSwapOptions extends jsonModel({
  batchSwapProducts: list(record(() => BatchSwapProduct)),
}) {}
