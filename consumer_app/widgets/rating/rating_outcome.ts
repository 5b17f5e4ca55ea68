import type { Product } from '../../model/product/product';
import type { DislikeRatingResponse } from '../../model/rating/dislike';
import { FormatService } from '../../services/format_service';
import { ratingOutcomeTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';

interface Outcome {
  readonly text: string;
  /** A link to a suggested product, shown after the text. */
  readonly link?: { readonly words: string; readonly productUrl: string };
  readonly showsContactDetails?: boolean;
  readonly isMoneyBack?: boolean;
}

const outcomes = new Map<string | undefined, Outcome>([
  ['NON_WINE_DISLIKE', { text: texts.overallRating }],
  ['WOULD_BUY_AGAIN', { text: texts.overallRating }],
  ['EXCEEDED_REFUND_ALLOWANCE', { text: texts.exceededRefundAllowance, showsContactDetails: true }],
  ['MULTIPLE_FAULTY', { text: texts.multipleFaulty }],
  ['REFUND_REQUESTED', { text: texts.refundRequested }],
  ['REFUNDED', { text: texts.refunded, isMoneyBack: true }],
  ['FAULTY_PL', { text: texts.notCharged, isMoneyBack: true }],
  ['NOT_CUSTOMER_WINE_STYLE', { text: texts.notCustomerWineStyle, isMoneyBack: true }],
]);

const genericDislike: Outcome = { text: texts.genericDislike, showsContactDetails: true };

/**
 * Returns the text for the last step of the rating sheet. If the customer disliked the product, the text depends on the
 * back end's response, which can contain a refund.
 */
export function outcomeOf(
  product: Product,
  wouldBuyAgain: boolean,
  dislike: DislikeRatingResponse | undefined,
): Outcome {
  const { dislikeProduct, recommendedProduct } = dislike ?? {};
  const { dislikeProductType, refund } = dislikeProduct ?? {};
  const fillIn = (text: string) =>
    fill(text, {
      productName: product.name ?? '',
      productType: product.productTypeString,
      producerType: product.producerType,
      refund: refund === undefined ? '' : FormatService.instance().currencyFormatter.format(refund),
    });

  const isTooExpensive = dislikeProductType === 'TOO_EXPENSIVE';
  if (!wouldBuyAgain && isTooExpensive && recommendedProduct) {
    const link = { words: fillIn(texts.cheaperProduct), productUrl: recommendedProduct };
    return { text: fillIn(texts.tooExpensive), link };
  }
  if (!wouldBuyAgain && dislikeProductType === 'REFUNDED' && refund === undefined) {
    return { text: texts.refundedWithoutAmount, isMoneyBack: true };
  }
  const isOverallRating = wouldBuyAgain || isTooExpensive;
  const outcome = outcomes.get(isOverallRating ? 'WOULD_BUY_AGAIN' : dislikeProductType);
  const { text, ...rest } = outcome ?? genericDislike;
  return { ...rest, text: fillIn(text) };
}
