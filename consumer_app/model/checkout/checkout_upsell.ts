import { FormatService } from '../../services/format_service';
import type { AbstractProduct } from '../product/abstract_product';

const readable = (text: string | undefined) =>
  FormatService.instance().formatHtml(text, { replaceApostrophes: true });

/** A product that the checkout offers in addition, with texts by the shop's editors. */
export class CheckoutUpsell {
  headlineText: string | undefined;
  /** The text of a ribbon on the product, such as the amount that the customer saves. */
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
