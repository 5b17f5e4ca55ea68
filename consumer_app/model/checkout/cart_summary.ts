import { int, jsonModel, num } from '../../shared/json_model';

/** The basket's totals, for the badge of its tab. */
export class CartSummary extends jsonModel({
  customerId: int,
  id: int,
  totalQuantity: int,
  totalSalePrice: num,
}) {}
