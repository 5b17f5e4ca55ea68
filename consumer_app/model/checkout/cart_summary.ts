import { int, jsonModel, num } from '../../shared/json_model';

/** What the tab's badge needs of the basket. */
export class CartSummary extends jsonModel({
  customerId: int,
  id: int,
  totalQuantity: int,
  totalSalePrice: num,
}) {}
