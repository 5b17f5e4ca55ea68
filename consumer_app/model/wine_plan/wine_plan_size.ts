import { flag, int, jsonModel } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { fillCount } from '../../shared/fill';
import type { Choice } from '../choice';

/** The number of bottles in a case of a wine plan. */
export class WinePlanSize extends jsonModel({
  freeBottleEligible: flag,
  id: int,
  priority: int,
  size: int,
}) {
  static sizeMenuItems(sizes: readonly WinePlanSize[] = []): Choice<number | undefined>[] {
    return sizes.map(({ id, size }) => ({
      value: id,
      text: fillCount(sharedSubscriptionTexts.bottles, size),
    }));
  }
}
