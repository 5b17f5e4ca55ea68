import { int, jsonModel, text } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';

/** A subscription that uses a certain address or card. */
export class LinkedSubscription extends jsonModel({
  id: int,
  subscriptionName: text,
  productName: text,
  frequency: int,
  quantity: int,
}) {
  get description(): string | undefined {
    const { productName, quantity, subscriptionName } = this;
    if (productName === undefined) {
      return subscriptionName === 'WineCellaro'
        ? sharedSubscriptionTexts.wineCellaro
        : subscriptionName;
    }
    return quantity === undefined ? productName : `${productName} x${quantity}`;
  }
}
