import { shopHtmlToText } from '../html_text';
import type { AbstractProduct } from '../product/abstract_product';

/** An extra product that the checkout offers, with texts by the shop's editors. */
export class CheckoutUpsell {
  headlineText: string | undefined;
  /** The text of a ribbon on the product, such as the amount that the customer saves. */
  savingText: string | undefined;
  subText: string | undefined;

  constructor(readonly product: AbstractProduct) {}

  get formattedHeadlineText(): string {
    return shopHtmlToText(this.headlineText);
  }

  get formattedSavingText(): string {
    return shopHtmlToText(this.savingText);
  }

  get formattedSubText(): string {
    return shopHtmlToText(this.subText);
  }
}
