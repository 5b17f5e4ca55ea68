import { int, jsonModel, num, text } from '../../shared/json_model';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { fill } from '../../shared/fill';
import type { Choice } from '../choice';

/** A range of prices for the bottles of a case, described in words: "£7 to £10". */
export class SubscriptionPricePoint extends jsonModel({
  id: int,
  description: text,
  priceRangeStart: num,
  priceRangeEnd: num,
}) {
  static pricePointMenuItems(
    pricePoints: readonly SubscriptionPricePoint[] = [],
  ): Choice<number | undefined>[] {
    return pricePoints.map(({ id, formattedPriceRange }) => ({
      value: id,
      text: formattedPriceRange,
    }));
  }

  get formattedPriceRange(): string {
    const range = (this.description ?? '').replaceAll(' and ', '-').replaceAll(' to ', '-');
    return fill(sharedSubscriptionTexts.perBottle, { range });
  }

  get formattedQuizPriceRange(): string {
    return (this.description ?? '').replaceAll('-', 'and').replaceAll('to', 'and');
  }
}
