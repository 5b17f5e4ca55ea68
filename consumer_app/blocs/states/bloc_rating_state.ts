import type { Product } from '../../model/product/product';
import type { DislikeOption, DislikeRatingResponse } from '../../model/rating/dislike';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import type { RatingResponse } from '../../model/rating/rating_response';
import { absent, blocState } from '../bloc_state';

export class RatingState extends blocState({
  /** True while a review is being sent, and while suggestions or the reasons for a dislike are loading. */
  isFetching: false,
  hasNetworkFailure: false,

  /** The response to the review. Set once the review is stored. */
  ratingResponse: absent<RatingResponse>(),
  likeSuggestions: absent<readonly LikeSuggestion[]>(),
  /** The product that the suggestion "buy an alternative" adds to the basket. */
  alternativeProduct: absent<Product>(),
  isPerformingSuggestions: false,
  /** True if there is nothing to suggest, or once the app has tried to carry out the selected suggestions. */
  suggestionsCompleted: false,
  /** True if the back end refused to add a suggested product to the basket, and no error dialog has said so. */
  itemRejected: false,

  dislikeOptions: absent<readonly DislikeOption[]>(),
  /** The reason for the dislike that is being sent, or was sent last. */
  submittingDislikeOptionType: absent<string>(),
  dislikeRatingResponse: absent<DislikeRatingResponse>(),
}) {
  get isBusy(): boolean {
    const { submittingDislikeOptionType, dislikeRatingResponse } = this;
    const isDisliking = submittingDislikeOptionType !== undefined && !dislikeRatingResponse;
    return this.isFetching || this.isPerformingSuggestions || isDisliking;
  }
}
