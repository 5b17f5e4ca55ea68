import type { Review } from '../../model/rating/review';
import { singleton } from '../../shared/singletons';

export type ReviewDraft = Partial<Review>;

/**
 * What somebody has begun to say, by the product's address. A slip of the finger closes the sheet in which they
 * say it.
 */
export const reviewDrafts = singleton('customer', () => new Map<string, ReviewDraft>());
