import { useState } from 'react';
import { reviewDrafts } from '../../blocs/rating/review_drafts';
import type { ReviewDraft } from '../../blocs/rating/review_drafts';
import type { Rating } from '../../model/rating/rating';
import { editableText } from '../linkify/linkify';

const reviewOf = ({ comment, rating, sliderRating }: Rating): ReviewDraft => ({
  wouldBuyAgain: rating === undefined ? undefined : rating !== 1,
  // Some records say so when there are none, but no review may.
  sliderRating: sliderRating || undefined,
  comment: editableText(comment),
});

/**
 * The review that is being written. It begins with what was left unfinished, or with what the customer said
 * before. An answer that they have just given counts in any case.
 */
export function useReviewDraft(
  productUrl: string,
  former: Rating | undefined,
  wouldBuyAgain: boolean | undefined,
) {
  const [draft, setDraft] = useState<ReviewDraft>(() => ({
    ...(former && reviewOf(former)),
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
