import { flag, int, jsonModel, num, record, sparseList, text } from '../../shared/json_model';
import { Order } from '../orders/order';
import { moneyText } from './money_text';

export class OrderPlacedResponse extends jsonModel({
  amountCharged: num,
  carrierName: text,
  checkoutMessages: sparseList(text),
  deliveryRange: text,
  creditCard: text,
  order: record(() => Order),
  /** True if the products are only reserved: the card is charged later. */
  reservation: flag,
  reservationId: int,
}) {
  /** The app copies this field and the next two from the checkout, because the response doesn't contain them. */
  hasPreorderItems?: boolean;
  hasOnlyPreorderItems?: boolean;
  preorderShippingAddress?: string;

  get formattedAmountCharged(): string | undefined {
    return moneyText(this.amountCharged);
  }
}
