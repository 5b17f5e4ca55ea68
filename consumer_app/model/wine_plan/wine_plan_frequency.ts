import { int, jsonModel, text } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import type { Choice } from '../choice';
import { SubscriptionFrequency } from '../subscription/subscription_frequency';

/** A number of months between two cases that the customer can choose for a wine plan. */
export class WinePlanFrequency extends jsonModel({
  description: text,
  frequency: int,
  friendlyName: text,
  id: int,
  priority: int,
}) {
  static getFrequencyText(months: number | undefined): string {
    const oneMonthText = sharedSubscriptionTexts.monthly;
    return SubscriptionFrequency.getFrequencyText(months, { oneMonthText });
  }

  static frequencyMenuItems(
    frequencies: readonly WinePlanFrequency[] = [],
  ): Choice<number | undefined>[] {
    return frequencies.map(({ id, frequencyText }) => ({ value: id, text: frequencyText }));
  }

  get frequencyText(): string {
    return WinePlanFrequency.getFrequencyText(this.frequency);
  }
}
