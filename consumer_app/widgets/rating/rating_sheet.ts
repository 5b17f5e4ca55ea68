import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { openSheetOnce } from '../sheet/open_sheet_once';

export interface RatingSheetProps {
  product?: Product | undefined;
  /** The customer's previous rating of the product. */
  rating?: Rating | undefined;
  /** Set this instead of `product` and `rating` if the caller hasn't loaded them. The sheet then loads both. */
  productUrl?: string | undefined;
  /** The customer's answer to "Would you buy it again?", if they gave it before the sheet opened. */
  wouldBuyAgain?: boolean | undefined;
  /**
   * Called when the sheet is closed and its `RatingBloc` has no request in flight. Called again if the customer retries
   * a failed request. `isRated` is true if the customer has sent a review: reload the lists that depend on ratings. If
   * the customer has cancelled the password prompt, called only after they have signed in again.
   */
  onComplete?: ((isRated: boolean) => void) | undefined;
}

export function showRatingSheet(props: RatingSheetProps): void {
  openSheetOnce(
    () => import('./open_rating'),
    (rating) => rating.openRating(props),
  );
}

export interface SkipRatingProps {
  product: { id?: number | undefined; name?: string | undefined; urlString?: string | undefined };
  /**
   * Called when the caller has to reload the list of wines to rate. `isSkipped` is true if the product was removed from
   * the list. It is false if the response was lost, because the product may still be in the list.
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
