import { useCallback, useEffect, useRef, useState } from 'react';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { OrderConfEventFetchUpsell } from '../blocs/events/bloc_order_conf_event';
import type { OrderOffer } from '../blocs/order_conf/order_offer';
import { OrderConfBloc } from '../blocs/order_conf_bloc';
import type { CartItem } from '../model/checkout/cart_item';
import type { OrderPlacedResponse } from '../model/checkout/order_placed_response';
import { orderRoutes } from '../routes/order_routes';
import { OrderConfRuleType } from '../services/order_conf/order_conf_rule';
import { useBlocEffect } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import type { PageRoute, RouteArguments } from '../shared/navigation/page_route';
import { useProvider } from '../shared/provider_container';
import { orderConfTexts } from '../strings/uk/order_conf_texts';
import { fill } from '../shared/fill';
import { customerProvider } from '../top_level_providers';
import { Progress } from '../widgets/checkout/order_progress';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { BarPage } from '../widgets/ui_library/page/bar_page';

/** How long to wait for an offer before opening the order confirmation, in milliseconds. */
const offerTimeout = 5_000;

interface OrderConfUpsellPageProps {
  orderPlacedResponse: OrderPlacedResponse;
  /** The contents of the basket when the order was placed. */
  cartItems: readonly CartItem[];
}

/**
 * Shows a spinner after an order, while the app checks whether there is an offer for the customer. The page with the
 * offer or the confirmation then replaces this one.
 */
export function OrderConfUpsellPage({ orderPlacedResponse, cartItems }: OrderConfUpsellPageProps) {
  usePageAnalytics({ pageName: 'order_conf_upsell' });
  useEffect(() => AuthenticationBloc.instance().pages.keepOpen(), []);
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  // Don't dispose this bloc with the page, because the confirmation page can continue to use it.
  const [orderConfBloc] = useState(() => {
    const bloc = new OrderConfBloc();
    bloc.emitEvent(new OrderConfEventFetchUpsell(orderPlacedResponse.order?.id, cartItems));
    return bloc;
  });

  const isReplaced = useRef(false);
  const replaceThisPage = useCallback(
    <P extends object>(route: PageRoute<P>, props: RouteArguments<P>) => {
      if (isReplaced.current) return;
      isReplaced.current = true;
      rootNavigator.replacePage(orderRoutes.orderConfUpsell, route, props);
    },
    [],
  );
  const openConfirmation = useCallback(
    (resubscribeBloc?: OrderConfBloc) =>
      replaceThisPage(orderRoutes.orderConf, {
        orderPlacedResponse,
        orderConfBloc: resubscribeBloc,
      }),
    [replaceThisPage, orderPlacedResponse],
  );
  const openOfferPage = (offer: OrderOffer) => {
    /** Opens the page with the offer. If the code of that page fails to load, opens the order confirmation instead. */
    const open = <P extends object>(route: PageRoute<P>, props: RouteArguments<P>) =>
      route.load().then(
        () => replaceThisPage(route, props),
        () => openConfirmation(),
      );
    const commonProps = { orderPlacedResponse, eventPath: 'order_conf_upsell_page' };
    switch (offer.type) {
      case OrderConfRuleType.SvoUpsell:
        return open(orderRoutes.svoUpsell, { ...commonProps, offer });
      case OrderConfRuleType.CaseSvoUpsell:
        return open(orderRoutes.caseSvoUpsell, { ...commonProps, offer });
      case OrderConfRuleType.WineCellaroUpsell:
        return open(orderRoutes.wineCellaroUpsell, { ...commonProps, offer });
      case OrderConfRuleType.IncreaseSorvinPaymentAmount:
        return open(orderRoutes.sorvinPaymentUpsell, { ...commonProps, offer });
    }
  };
  useBlocEffect(
    orderConfBloc,
    ({ hasNetworkFailure, isLoaded, offer, showCommsPrefResubscribe }) => {
      if (offer) void openOfferPage(offer);
      else if (showCommsPrefResubscribe) openConfirmation(orderConfBloc);
      else if (isLoaded || hasNetworkFailure) openConfirmation();
    },
    { replay: true },
  );
  useEffect(() => {
    const timer = setTimeout(() => openConfirmation(), offerTimeout);
    return () => clearTimeout(timer);
  }, [openConfirmation]);

  return (
    <BarPage>
      <Progress title={fill(orderConfTexts.thanks, { firstName })} />
    </BarPage>
  );
}
