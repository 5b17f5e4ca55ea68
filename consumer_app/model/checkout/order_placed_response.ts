import { flag, int, jsonModel, num, record, sparseList, text } from '../../shared/json_model';
import { Order } from '../orders/order';
import { moneyText } from './money_text';

/** What the back end says about an order that was just placed. */
export class OrderPlacedResponse extends jsonModel({
  amountCharged: num,
  carrierName: text,
  checkoutMessages: sparseList(text),
  deliveryRange: text,
  creditCard: text,
  order: record(() => Order),
  /** The order is only reserved, and the card will be charged later. */
  reservation: flag,
  reservationId: int,
}) {
  /** The basket knew these; they are no part of the reply. */
  hasPreorderItems?: boolean;
  hasOnlyPreorderItems?: boolean;
  preorderShippingAddress?: string;

  get formattedAmountCharged(): string | undefined {
    return moneyText(this.amountCharged);
  }
}
