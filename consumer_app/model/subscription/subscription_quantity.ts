import { int, jsonModel } from '../../shared/json_model';
import { subscriptionTerms } from '../../strings/uk/subscription_terms';
import { fillCount } from '../../shared/fill';
import type { Choice } from '../choice';

/** A number of bottles per case that the customer can choose. */
export class SubscriptionQuantity extends jsonModel({ id: int, quantity: int }) {
  static menuItems(quantities: readonly SubscriptionQuantity[]): Choice<number | undefined>[] {
    return quantities.map(({ quantity }) => ({
      value: quantity,
      text: fillCount(subscriptionTerms.bottles, quantity),
    }));
  }
}
