import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { openSheetOnce } from '../sheet/open_sheet_once';

export interface RatingSheetProps {
  product?: Product | undefined;
  /** The customer's previous rating of the product. */
  rating?: Rating | undefined;
  /** Set instead of `product` and `rating`, which the sheet then loads. */
  productUrl?: string | undefined;
  /** The customer's answer to "Would you buy it again?", if they gave it before the sheet opened. */
  wouldBuyAgain?: boolean | undefined;
  /**
   * Called after the sheet has closed, in whatever way, and all its requests have ended. `isRated` is true if a review
   * was sent: reload lists that depend on it.
   */
  onComplete?: ((isRated: boolean) => void) | undefined;
}

/** Opens the sheet to rate a product. */
export function showRatingSheet(props: RatingSheetProps): void {
  openSheetOnce(
    () => import('./open_rating'),
    (rating) => rating.openRating(props),
  );
}

export interface SkipRatingProps {
  product: { id?: number | undefined; name?: string | undefined; urlString?: string | undefined };
  /**
   * Called when the customer's list of wines to rate should be reloaded. `isSkipped` is false if the response was lost,
   * and the outcome is unknown.
   */
  onChanged: (isSkipped: boolean) => void;
}

/** Opens a sheet in which the customer can remove a product from their list of wines to rate. */
export function showSkipRatingSheet(props: SkipRatingProps): void {
  openSheetOnce(
    () => import('./skip_rating_page'),
    (page) => page.openSkipRating(props),
  );
}
