import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { AuthenticationBloc } from '../../blocs/auth_bloc';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { systemBack } from '../../platform/system_back';
import { orderRoutes } from '../../routes/order_routes';
import { reportError } from '../../shared/error_reporter';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageRoute } from '../../shared/navigation/page_route';
import type { AcceptedOffer } from './accepted_offer';

/**
 * Returns a function that replaces the page of an offer with the order's confirmation. Only the first call has an
 * effect.
 */
export function useGoToConfirmation<P extends object>(
  offerRoute: PageRoute<P>,
  orderPlacedResponse: OrderPlacedResponse,
): (accepted?: AcceptedOffer) => void {
  const hasOpened = useRef(false);
  useEffect(() => AuthenticationBloc.instance().pages.keepOpen(), []);
  // Preload the confirmation: the device may be offline by the time the customer has read the offer.
  useEffect(() => void orderRoutes.orderConf.load().catch(reportError), []);
  return useCallback(
    (accepted) => {
      if (hasOpened.current) return;
      hasOpened.current = true;
      rootNavigator.replacePage(offerRoute, orderRoutes.orderConf, {
        orderPlacedResponse,
        accepted,
      });
    },
    [offerRoute, orderPlacedResponse],
  );
}

/** Makes "back" decline the offer. Ignores "back" while the customer's answer is being sent. */
export function useDeclineOnBack(decline: () => void, isBusy: boolean): void {
  const navigation = useNavigation();
  useEffect(
    () =>
      systemBack.listen(() => {
        // Don't handle "back" while another page is on top of the offer. That page closes as usual.
        if (!navigation.isFocused()) return false;
        if (!isBusy) decline();
        return true;
      }),
    [decline, isBusy, navigation],
  );
}
