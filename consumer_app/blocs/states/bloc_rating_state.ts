import type { Product } from '../../model/product/product';
import type { DislikeOption, DislikeRatingResponse } from '../../model/rating/dislike';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import type { RatingResponse } from '../../model/rating/rating_response';
import { absent, blocState } from '../bloc_state';

export class RatingState extends blocState({
  /** A review or the reasons for a dislike are on their way. */
  isFetching: false,
  hasNetworkFailure: false,

  /** The review has been stored. */
  ratingResponse: absent<RatingResponse>(),
  likeSuggestions: absent<readonly LikeSuggestion[]>(),
  /** What one of the suggestions puts into the basket. */
  alternativeProduct: absent<Product>(),
  isPerformingSuggestions: false,
  /** There is nothing left to suggest. */
  suggestionsCompleted: false,
  /** The back end did not put into the basket what was suggested. */
  itemRejected: false,

  dislikeOptions: absent<readonly DislikeOption[]>(),
  /** The reason that is being sent, or was sent last. */
  submittingDislikeOptionType: absent<string>(),
  dislikeRatingResponse: absent<DislikeRatingResponse>(),
}) {
  /** Something is on its way whose outcome has yet to come. */
  get isBusy(): boolean {
    const { submittingDislikeOptionType, dislikeRatingResponse } = this;
    const isDisliking = submittingDislikeOptionType !== undefined && !dislikeRatingResponse;
    return this.isFetching || this.isPerformingSuggestions || isDisliking;
  }
}
