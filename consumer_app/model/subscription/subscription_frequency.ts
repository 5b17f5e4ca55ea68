import { int, jsonModel } from '../../shared/json_model';
import { sharedSubscriptionTexts as texts } from '../../strings/uk/shared_subscription_texts';
import { fill } from '../../shared/fill';
import type { Choice } from '../choice';

interface FrequencyTextOptions {
  lowercase?: boolean;
  oneMonthText?: string | undefined;
}

/** A number of months between two cases that the customer can choose. */
export class SubscriptionFrequency extends jsonModel({ frequency: int, id: int }) {
  static getFrequencyText(
    frequency: number | undefined,
    { lowercase = false, oneMonthText = texts.month }: FrequencyTextOptions = {},
  ): string {
    const text =
      frequency === 1 ? oneMonthText : fill(texts.months, { count: String(frequency ?? '') });
    return lowercase ? text.toLowerCase() : text;
  }

  static frequencyMenuItems(
    frequencies: readonly SubscriptionFrequency[] = [],
    {
      oneMonthText = texts.monthly,
      textMapper,
    }: { oneMonthText?: string; textMapper?: (frequency?: number) => string | undefined } = {},
  ): Choice<number | undefined>[] {
    return frequencies.map(({ frequency }) => ({
      value: frequency,
      text: textMapper?.(frequency) ?? this.getFrequencyText(frequency, { oneMonthText }),
    }));
  }
}
