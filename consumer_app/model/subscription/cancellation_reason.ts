import { int, jsonModel, text } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import type { Choice } from '../choice';

export class CancellationReason extends jsonModel({ id: int, name: text }) {
  /** Returns the entries of a drop-down list. The first entry clears the selection. */
  static menuItems(reasons: readonly CancellationReason[]): Choice<number | undefined>[] {
    return [
      { value: undefined, text: sharedSubscriptionTexts.selectReason },
      ...reasons.map(({ id, name = '' }) => ({ value: id, text: name })),
    ];
  }
}
