import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { openSheetOnce } from '../sheet/open_sheet_once';

export interface RatingSheetProps {
  product?: Product | undefined;
  /** What the customer said of the product before. */
  rating?: Rating | undefined;
  /** In place of the product and its rating, which the sheet then loads. */
  productUrl?: string | undefined;
  /** The answer that the customer has just given. */
  wouldBuyAgain?: boolean | undefined;
  /**
   * Hears whether a review was sent, once the sheet has closed in whatever way and all that it sent has been
   * answered: then the lists of the back end are worth reading again.
   */
  onComplete?: ((isRated: boolean) => void) | undefined;
}

/** Asks how a product was, and does what follows from that. */
export function showRatingSheet(props: RatingSheetProps): void {
  openSheetOnce(
    () => import('./open_rating'),
    (rating) => rating.openRating(props),
  );
}

export interface SkipRatingProps {
  product: { id?: number | undefined; name?: string | undefined; urlString?: string | undefined };
  /** The customer's wines to rate are worth reading again. Without an answer nobody knows whether this one has gone. */
  onChanged: (isSkipped: boolean) => void;
}

/** Offers not to ask for the rating of this product any more. */
export function showSkipRatingSheet(props: SkipRatingProps): void {
  openSheetOnce(
    () => import('./skip_rating_page'),
    (page) => page.openSkipRating(props),
  );
}
