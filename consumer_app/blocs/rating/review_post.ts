import { RatingResponse } from '../../model/rating/rating_response';
import type { Review } from '../../model/rating/review';
import { silent } from '../../services/http/back_end_call';
import { RatingService } from '../../services/rating_service';
import { definedEntries } from '../../shared/defined_entries';
import { singleton } from '../../shared/singletons';
import { KeyedSerialQueue } from '../../shared/serial_queue';
import type { Caller } from '../bloc_event_state_base';
import { IdempotentChanges } from '../pieces/idempotent_changes';
import { reviewDrafts } from './review_drafts';

/**
 * Queues the reviews of each product, so that the last one wins. Shared by all review sheets: the customer can close a
 * sheet and reopen it while a review is in flight.
 */
const reviewQueue = singleton('customer', () => new KeyedSerialQueue<string>());

/** Sends a review of a product. A retry after a lost response doesn't store it twice. */
export class ReviewPost {
  /** True after the first call of `send`, even if it failed: the back end may have stored the review all the same. */
  hasSent = false;
  storedReview: Review | undefined;
  private readonly idempotentChanges = new IdempotentChanges();

  /**
   * Sends the review, and returns the response. Returns `undefined` if the review was not stored, or if that is
   * unknown. The customer can then retry.
   */
  async send(
    productUrl: string,
    review: Review,
    caller: Caller,
  ): Promise<RatingResponse | undefined> {
    const service = RatingService.instance();
    this.hasSent = true;
    let response = new RatingResponse();
    const outcome = await reviewQueue().run(productUrl, () =>
      this.idempotentChanges.apply({
        idempotencyKey: JSON.stringify(review),
        caller,
        before: undefined,
        isApplied: () => service.isStored(productUrl, review, caller),
        send: (changeOptions) =>
          service.sendReview(productUrl, review, caller, {
            ...changeOptions,
            onResponse(ratingResponse) {
              response = ratingResponse;
            },
          }),
      }),
    );
    if (outcome !== 'done') return undefined;
    this.storedReview = review;
    // Keep the draft if the customer has changed it while the review was being sent.
    const draft = definedEntries(reviewDrafts().get(productUrl) ?? {});
    const isSent = draft.every(([name, value]) => value === review[name as keyof Review]);
    if (isSent) reviewDrafts().delete(productUrl);
    return response;
  }

  /**
   * Resends the stored review. If the back end offers no reasons for a dislike, it expects the review again instead of
   * a reason.
   */
  async repeat(productUrl: string, caller: Caller): Promise<void> {
    if (this.storedReview) {
      await RatingService.instance().sendReview(productUrl, this.storedReview, caller, silent);
    }
  }
}
