import type { Caller } from '../blocs/bloc_event_state_base';
import { DislikeOptionsResponse, DislikeRatingResponse } from '../model/rating/dislike';
import type { DislikeOption } from '../model/rating/dislike';
import type { Rating } from '../model/rating/rating';
import { RatingResponse } from '../model/rating/rating_response';
import { heartsText } from '../model/rating/review';
import type { Review } from '../model/rating/review';
import { isSameText } from '../model/html_text';
import { path } from '../shared/url';
import { callBackEnd, callForResult, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { Result } from './http/result';
import { ProductService } from './product_service';

/**
 * If the session has expired, prompts for the password without leaving the page. The login page would close the sheet
 * in which customers can get a refund.
 */
const resendAfterPrompt = { allowReauthCancel: 'resend' } as const;

interface ReviewOptions extends ChangeOptions {
  /** Called with the response, which can recommend another product. */
  readonly onResponse?: (response: RatingResponse) => void;
}

const ratingOf = ({ wouldBuyAgain }: Review) => (wouldBuyAgain ? 5 : 1);

export class RatingService {
  private static readonly shared = new RatingService();

  static instance(): RatingService {
    return this.shared;
  }

  sendReview(
    productUrl: string,
    review: Review,
    caller: Caller,
    { onResponse, ...options }: ReviewOptions = {},
  ): Promise<ChangeOutcome> {
    const sliderRating = heartsText(review.sliderRating);
    return changeAtBackEnd(caller, 'post', path`wines/${productUrl}/review`, {
      ...options,
      logRequestParams: false,
      requiresResponseCode: false,
      query: {
        ...(sliderRating !== undefined && { sliderRating }),
        rating: ratingOf(review).toFixed(1),
        comment: review.comment,
        source: 'ANDR',
      },
      accepts(data) {
        onResponse?.(readResponse(data));
        return true;
      },
    });
  }

  /**
   * True if the back end has stored this review. False if it still has an earlier review of the product, or none.
   * `undefined` if the request fails.
   */
  async isStored(productUrl: string, review: Review, caller: Caller): Promise<boolean | undefined> {
    const detail = await ProductService.instance().fetchProduct(productUrl, caller, silent);
    return detail && isSame(review, detail.customerRating);
  }

  async fetchDislikeOptions(
    productUrl: string,
    caller: Caller,
  ): Promise<DislikeOption[] | undefined> {
    return callBackEnd(caller, 'get', path`wines/${productUrl}/dislikeOptions`, {
      ...resendAfterPrompt,
      read(data) {
        const { dislikeOptions } = DislikeOptionsResponse.fromJson(data);
        if (!dislikeOptions) throw new Error('The reasons for a dislike are missing');
        return dislikeOptions;
      },
    });
  }

  /** Sends the reason why the customer dislikes a product. Returns a failure instead of reporting it. */
  sendDislike(
    productUrl: string,
    type: string | undefined,
    caller: Caller,
  ): Promise<Result<DislikeRatingResponse>> {
    return callForResult(caller, 'post', path`wines/${productUrl}/dislike`, {
      ...resendAfterPrompt,
      isChange: true,
      query: { type, source: 'FIRE' },
      read: (data) => DislikeRatingResponse.fromJson(data),
    });
  }

  /** Removes the product from the list of products to rate. */
  skipRating(productId: number | undefined, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'delete', path`customer/product/product-rating-delete`, {
      query: { productId },
      requiresResponseCode: false,
    });
  }
}

/** Never throws: even if the response can't be parsed, the back end has stored the review. */
function readResponse(data: unknown): RatingResponse {
  try {
    return RatingResponse.fromJson(data);
  } catch (error) {
    console.log('The response to a review could not be parsed', error);
    return new RatingResponse();
  }
}

const isSame = (review: Review, stored: Rating | undefined): boolean =>
  stored?.rating === ratingOf(review) &&
  [undefined, heartsText(stored.sliderRating)].includes(heartsText(review.sliderRating)) &&
  isSameText(stored.comment, review.comment);
