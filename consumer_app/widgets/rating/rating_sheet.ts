import type { Product } from '../../model/product/product';
import type { Rating } from '../../model/rating/rating';
import { coreRoutes } from '../../routes/core_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';

export interface RatingSheetProps {
  /** An answer that the customer has given already. */
  wouldBuyAgain?: boolean | undefined;
  /** Enough by itself: the sheet then loads the product with the customer's earlier rating. */
  productUrl?: string | undefined;
  product?: Product | undefined;
  /** What the customer said of the product before. */
  rating?: Rating | undefined;
  sliderRating?: number | undefined;
  /**
   * Hears whether a rating was sent, once the sheet has closed in whatever way and all that it sent has been
   * answered: then the lists of the back end are worth reading again.
   */
  onComplete?: ((isRated: boolean) => void) | undefined;
}

/** Asks how a product was, and what is to come of that. */
export function showRatingSheet({ onComplete }: RatingSheetProps): void {
  void rootNavigator.push(coreRoutes.notAvailable, {}).then(() => onComplete?.(false));
}
