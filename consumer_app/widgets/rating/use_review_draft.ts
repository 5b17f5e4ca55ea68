import { useState } from 'react';
import { reviewDrafts } from '../../blocs/rating/review_drafts';
import type { ReviewDraft } from '../../blocs/rating/review_drafts';
import type { Rating } from '../../model/rating/rating';
import { editableText } from '../linkify/linkify';

const reviewOf = ({ comment, rating, sliderRating }: Rating): ReviewDraft => ({
  wouldBuyAgain: rating === undefined ? undefined : rating !== 1,
  // Some records contain 0 hearts if the customer hasn't chosen any. Don't send this 0 in a review.
  sliderRating: sliderRating || undefined,
  comment: editableText(comment),
});

/**
 * Stores the review that the customer is writing. Starts with their unfinished draft, or else with their previous
 * rating. Set `wouldBuyAgain` if the customer has just given a new answer, to replace the one in the draft.
 */
export function useReviewDraft(
  productUrl: string,
  previous: Rating | undefined,
  wouldBuyAgain: boolean | undefined,
) {
  const [draft, setDraft] = useState<ReviewDraft>(() => ({
    ...(previous && reviewOf(previous)),
    ...reviewDrafts().get(productUrl),
    ...(wouldBuyAgain !== undefined && { wouldBuyAgain }),
  }));
  const change = (values: ReviewDraft) => {
    const changed = { ...draft, ...values };
    reviewDrafts().set(productUrl, changed);
    setDraft(changed);
  };
  return [draft, change] as const;
}
