import { int, jsonModel } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { fillCount } from '../../shared/fill';
import type { Choice } from '../choice';

/** A number of bottles per case that the customer can choose. */
export class SubscriptionQuantity extends jsonModel({ id: int, quantity: int }) {
  static menuItems(quantities: readonly SubscriptionQuantity[]): Choice<number | undefined>[] {
    return quantities.map(({ quantity }) => ({
      value: quantity,
      text: fillCount(sharedSubscriptionTexts.bottles, quantity),
    }));
  }
}
