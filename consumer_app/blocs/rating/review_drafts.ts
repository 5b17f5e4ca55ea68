import type { Review } from '../../model/rating/review';
import { singleton } from '../../shared/singletons';

export type ReviewDraft = Partial<Review>;

/** Unfinished reviews, by the product's `urlString`. Kept because a stray swipe can close the review sheet. */
export const reviewDrafts = singleton('customer', () => new Map<string, ReviewDraft>());
