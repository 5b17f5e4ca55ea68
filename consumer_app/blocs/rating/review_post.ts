import { RatingResponse } from '../../model/rating/rating_response';
import type { Review } from '../../model/rating/review';
import { quietly } from '../../services/http/back_end_call';
import { HttpService } from '../../services/http_service';
import { RatingService } from '../../services/rating_service';
import type { Caller } from '../bloc_event_state_base';
import { reviewDrafts } from './review_drafts';

/** Brings one customer's review of a product to the back end, once, whatever becomes of the answers. */
export class ReviewPost {
  /** Whether anything has left the phone. From then on only the back end knows what holds. */
  hasBegun = false;
  stored: Review | undefined;
  /** A review without an answer can still arrive. */
  private isUncertain = false;

  /** Gives nothing when the review was not stored: then the customer knows, and can try again. */
  async send(
    productUrl: string,
    review: Review,
    caller: Caller,
  ): Promise<RatingResponse | undefined> {
    const service = RatingService.instance();
    const hasArrived = () => service.isStored(productUrl, review, caller);
    this.hasBegun = true;
    const answer =
      this.isUncertain && (await hasArrived())
        ? new RatingResponse()
        : await service.sendReview(productUrl, review, caller, {
            onFailure: (failure) => failure !== 'lost',
          });
    this.isUncertain = answer === 'lost';
    if (answer === 'lost' && !(await hasArrived())) {
      HttpService.instance().tellOfSilence(caller);
      return undefined;
    }
    if (answer === 'refused' || answer === 'sessionExpired' || !answer) return undefined;
    this.stored = review;
    // Whoever has come back to it meanwhile may have written more.
    const { comment = '' } = reviewDrafts().get(productUrl) ?? {};
    if (comment === review.comment) reviewDrafts().delete(productUrl);
    return answer === 'lost' ? new RatingResponse() : answer;
  }

  /** For products whose dislikes need no reason: the back end then waits for the whole review again. */
  async repeat(productUrl: string, caller: Caller): Promise<void> {
    if (this.stored) {
      await RatingService.instance().sendReview(productUrl, this.stored, caller, quietly);
    }
  }
}
