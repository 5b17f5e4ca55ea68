import { FormatService } from '../../services/format_service';
import type { AbstractProduct } from '../product/abstract_product';

const readable = (text: string | undefined) =>
  FormatService.instance().formatHtml(text, { replaceApostrophes: true });

/** One thing more that the checkout proposes, and what the editors say about it. */
export class CheckoutUpsell {
  headlineText: string | undefined;
  /** How much it saves, on a ribbon. */
  savingText: string | undefined;
  subText: string | undefined;

  constructor(readonly product: AbstractProduct) {}

  get formattedHeadlineText(): string {
    return readable(this.headlineText);
  }

  get formattedSavingText(): string {
    return readable(this.savingText);
  }

  get formattedSubText(): string {
    return readable(this.subText);
  }
}
