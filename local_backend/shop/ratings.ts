import { Refusal, refused } from '../server/backend_response.ts';
import type { Catalogue } from './catalogue.ts';
import type { CustomerState } from './customer_state.ts';
import type { Item } from './seed/item.ts';
import type { Opinion } from './seed/opinions.ts';
import {
  dislikedWithoutReason,
  dislikeOutcomes,
  dislikeReasons,
  refundsWithoutAmount,
  withoutRecommendation,
} from './seed/rating_outcomes.ts';
import { matchOf } from './taste.ts';
import { customerTextToHtml } from './walls/wall_post.ts';

const refuse = (message: string): never => {
  throw new Refusal(refused(400, message));
};

/** Replaces the customer's whole review of the item: a new review without a comment removes the previous comment. */
export function storeReview(item: Item, customer: CustomerState, query: URLSearchParams): void {
  const rating = { '5.0': 5, '1.0': 1 }[query.get('rating') ?? ''] as Opinion['rating'];
  const hearts = query.get('sliderRating');
  if (!rating) refuse('Would you buy it again?');
  if (hearts !== null && !/^([1-4]\.[05]|0\.5|5\.0)$/.test(hearts))
    refuse('Hearts come in halves.');

  const { rating: previous, favourite, wishlist } = customer.opinions.get(item.urlString) ?? {};
  const comment = customerTextToHtml(query.get('comment') ?? '') || undefined;
  const review = { rating, comment, sliderRating: hearts === null ? undefined : Number(hearts) };
  customer.opinions.set(item.urlString, { ...review, favourite, wishlist });
  customer.reviews.push({ urlString: item.urlString, ...review });
  if (previous === undefined) item.numberOfRatings += 1;
  item.wouldBuyAgain += Number(rating === 5) - Number(previous === 5);
}

/** Returns the similar item from another winemaker that suits the customer best. */
export function similarTo(item: Item, catalogue: Catalogue, customer: CustomerState) {
  if (withoutRecommendation.includes(item.urlString)) return undefined;
  const score = (other: Item) => matchOf(other, customer).recommendationScore ?? 0;
  return similarItems(item, catalogue)
    .filter(({ winemakerUrl }) => winemakerUrl !== item.winemakerUrl)
    .toSorted((one, other) => score(other) - score(one))[0];
}

export const reasonsFor = ({ urlString }: Item) =>
  dislikedWithoutReason.includes(urlString)
    ? []
    : dislikeReasons.map(({ type, message }) => ({ type, message }));

/**
 * Decides how the shop reacts to a dislike, and pays refunds. If the customer dislikes the same item again, there is no
 * second refund.
 */
export function settleDislike(
  item: Item,
  catalogue: Catalogue,
  customer: CustomerState,
  type: string | null,
) {
  const reason = dislikeReasons.find((each) => each.type === type);
  if (!reason) return refuse('Please choose a reason.');
  const dislikeProductType = dislikeOutcomes[item.urlString] ?? reason.outcome;
  const price = customer.priceOf(item);
  const isRefunded = dislikeProductType === 'REFUNDED';
  if (isRefunded && !customer.refunded.has(item.urlString)) {
    customer.refunded.add(item.urlString);
    customer.accountBalance += price;
  }
  const isAmountKnown = isRefunded && !refundsWithoutAmount.includes(item.urlString);
  const cheaper = similarItems(item, catalogue)
    .filter((other) => customer.priceOf(other) < price)
    .toSorted((one, other) => customer.priceOf(other) - customer.priceOf(one))[0];
  return {
    dislikeProduct: { dislikeProductType, refund: isAmountKnown ? price : null },
    recommendedProduct:
      dislikeProductType === 'TOO_EXPENSIVE' && !withoutRecommendation.includes(item.urlString)
        ? cheaper?.urlString
        : null,
  };
}

const styleOf = (item: Item) => ('wineStyle' in item ? item.wineStyle : undefined);

const similarItems = (item: Item, { items }: Catalogue) =>
  items.filter(
    (other) =>
      other !== item &&
      other.stockLevel > 0 &&
      !other.sorvinOnly &&
      other.productType === item.productType &&
      styleOf(other) === styleOf(item),
  );
