import { flag, int, jsonModel, text } from '../../shared/json_model';

/** A line of the basket whose product has sold out, or is in stock again. */
export class ExpiredCartItem extends jsonModel({
  alternateProductDisplayReason: text,
  alternateProductName: text,
  alternateProductUrlString: text,
  alternateProductId: int,
  customerId: int,
  expirationReason: text,
  id: int,
  name: text,
  nowInStock: flag,
  productUrl: text,
  productId: int,
  quantity: int,
  customerFreeBottleId: int,
}) {
  /** True while the app removes this line, or adds its product to the basket again. */
  isUpdating = false;

  get formattedAlternateProductDisplayReason(): string {
    const reason = this.alternateProductDisplayReason?.trim();
    if (!reason) return '';
    return reason.endsWith(':') ? `${reason} ` : `${reason}: `;
  }
}
