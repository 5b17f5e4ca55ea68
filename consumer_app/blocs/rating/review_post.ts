import { RatingResponse } from '../../model/rating/rating_response';
import type { Review } from '../../model/rating/review';
import { silent } from '../../services/http/back_end_call';
import { RatingService } from '../../services/rating_service';
import { singleton } from '../../shared/singletons';
import { KeyedSerialQueue } from '../../shared/serial_queue';
import type { Caller } from '../bloc_event_state_base';
import { IdempotentChanges } from '../pieces/idempotent_changes';
import { reviewDrafts } from './review_drafts';

/** By product. The words that were sent last stay, also where the sheet is opened again meanwhile. */
const reviews = singleton('customer', () => new KeyedSerialQueue<string>());

/** Brings one customer's review of a product to the back end, once, whatever becomes of the answers. */
export class ReviewPost {
  /** Whether anything has left the phone. From then on only the back end knows what holds. */
  hasBegun = false;
  stored: Review | undefined;
  private readonly sent = new IdempotentChanges();

  /** Gives nothing when the review was not stored: then the customer knows, and can try again. */
  async send(
    productUrl: string,
    review: Review,
    caller: Caller,
  ): Promise<RatingResponse | undefined> {
    const service = RatingService.instance();
    this.hasBegun = true;
    let answer = new RatingResponse();
    const outcome = await reviews().run(productUrl, () =>
      this.sent.make({
        idempotencyKey: JSON.stringify(review),
        caller,
        before: undefined,
        isApplied: () => service.isStored(productUrl, review, caller),
        send: (check) =>
          service.sendReview(productUrl, review, caller, {
            ...check,
            onAnswer(found) {
              answer = found;
            },
          }),
      }),
    );
    if (outcome !== 'done') return undefined;
    this.stored = review;
    // Whoever has come back to it meanwhile may have written more.
    const { comment = '' } = reviewDrafts().get(productUrl) ?? {};
    if (comment === review.comment) reviewDrafts().delete(productUrl);
    return answer;
  }

  /** For products whose dislikes need no reason: the back end then waits for the whole review again. */
  async repeat(productUrl: string, caller: Caller): Promise<void> {
    if (this.stored) {
      await RatingService.instance().sendReview(productUrl, this.stored, caller, silent);
    }
  }
}
