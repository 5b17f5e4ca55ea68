import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { RatingBloc } from '../../blocs/rating_bloc';
import { HttpService } from '../../services/http_service';
import { afterFrame } from '../../shared/after_frame';
import { isCancelled, recordOrigin } from '../../shared/event_origin';
import { showInvalidProduct } from '../add_to_basket/confirmations';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { LoadedRatingNavigator, RatingNavigator } from './rating_navigator';
import type { RatingSheetProps } from './rating_sheet';
import { notifyReviewSent } from './use_on_review_sent';

/**
 * Opens the rating sheet. If the customer closes it while a review is being saved, the request continues, and can be
 * retried. `onComplete` is called when the sheet is closed and its `RatingBloc` has no request in flight.
 */
export async function openRating({
  onComplete,
  product,
  productUrl = '',
  rating,
  wouldBuyAgain,
}: RatingSheetProps): Promise<void> {
  const bloc = new RatingBloc();
  let isClosed = false;
  const opening = {};
  recordOrigin(opening);
  let stopWaiting = () => {};
  const notifyComplete = () => {
    stopWaiting();
    if (!isClosed || bloc.state.latest?.isBusy) return;
    // If the customer has cancelled the password prompt since the sheet opened, a reload would open the login page. So
    // wait until they have signed in again.
    if (isCancelled(opening) && HttpService.instance().hasSessionExpired) {
      const { state: session } = AuthenticationBloc.instance();
      stopWaiting = session.subscribe(() => {
        if (session.latest?.isReauthenticated) notifyComplete();
      });
      return;
    }
    onComplete?.(bloc.hasSentReview);
    if (bloc.hasSentReview) notifyReviewSent();
  };
  bloc.state.subscribe(() => {
    if (bloc.state.latest?.itemRejected) afterFrame(showInvalidProduct);
    notifyComplete();
  });

  await showVariableModalBottomSheet((close) => {
    const shared = { bloc, wouldBuyAgain, close: () => close() };
    return product ? (
      <RatingNavigator {...shared} product={product} rating={rating} />
    ) : (
      <LoadedRatingNavigator {...shared} productUrl={productUrl} />
    );
  });
  isClosed = true;
  notifyComplete();
}
