import { flag, int, jsonModel, text } from '../../shared/json_model';

/** A line that went out of stock, or came back. */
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
  /** The customer has dismissed it or is adding it again. */
  isUpdating = false;

  get formattedAlternateProductDisplayReason(): string {
    const reason = this.alternateProductDisplayReason?.trim();
    if (!reason) return '';
    return reason.endsWith(':') ? `${reason} ` : `${reason}: `;
  }
}
