import { flag, int, jsonModel, text } from '../../shared/json_model';

/**
 * A line that the back end has removed from the basket, usually because the product has sold out. `nowInStock` is true
 * if the product is available again.
 */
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
  /** True while the app hides this line, or adds the product or its replacement to the basket. */
  isUpdating = false;

  get formattedAlternateProductDisplayReason(): string {
    const reason = this.alternateProductDisplayReason?.trim();
    if (!reason) return '';
    return reason.endsWith(':') ? `${reason} ` : `${reason}: `;
  }
}
