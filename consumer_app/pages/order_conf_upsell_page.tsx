import { useCallback, useEffect, useRef, useState } from 'react';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { OrderConfEventFetchUpsell } from '../blocs/events/bloc_order_conf_event';
import { OrderConfBloc } from '../blocs/order_conf_bloc';
import type { CartItem } from '../model/checkout/cart_item';
import type { OrderPlacedResponse } from '../model/checkout/order_placed_response';
import { orderRoutes } from '../routes/order_routes';
import { useBlocEffect } from '../shared/bloc_hooks';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { useProvider } from '../shared/provider_container';
import { orderConfTexts } from '../strings/uk/order_conf_texts';
import { fill } from '../strings_config';
import { customerProvider } from '../top_level_providers';
import { Progress } from '../widgets/checkout/order_progress';
import { usePage } from '../widgets/navigation/page_state';
import { BarPage } from '../widgets/ui_library/page/bar_page';

/** Somebody who has just paid wants to read that it worked. */
const longestWait = 5_000;

interface OrderConfUpsellPageProps {
  orderPlacedResponse: OrderPlacedResponse;
  /** What was in the basket. */
  cartItems: readonly CartItem[];
}

/** Chooses what follows an order, and gives way to it. */
export function OrderConfUpsellPage({ orderPlacedResponse, cartItems }: OrderConfUpsellPageProps) {
  usePage({ pageName: 'order_conf_upsell' });
  useEffect(() => AuthenticationBloc.instance().pages.keepOpen(), []);
  const firstName = useProvider(customerProvider)?.firstName ?? '';
  // The page that follows goes on with it.
  const [orderConfBloc] = useState(() => {
    const made = new OrderConfBloc();
    made.emitEvent(new OrderConfEventFetchUpsell(orderPlacedResponse.order?.id, cartItems));
    return made;
  });

  const hasGoneOn = useRef(false);
  const goOn = useCallback(
    (showCommsPrefOptions: boolean) => {
      if (hasGoneOn.current) return;
      hasGoneOn.current = true;
      const confirmation = { orderPlacedResponse, orderConfBloc, showCommsPrefOptions };
      rootNavigator.replacePage(orderRoutes.orderConfUpsell, orderRoutes.orderConf, confirmation);
    },
    [orderConfBloc, orderPlacedResponse],
  );
  useBlocEffect(
    orderConfBloc,
    ({ hasNetworkFailure, isLoaded, showCommsPrefResubscribe }) => {
      if (isLoaded || hasNetworkFailure) goOn(showCommsPrefResubscribe);
    },
    { replay: true },
  );
  useEffect(() => {
    const timer = setTimeout(() => goOn(false), longestWait);
    return () => clearTimeout(timer);
  }, [goOn]);

  return (
    <BarPage>
      <Progress title={fill(orderConfTexts.thanks, { firstName })} />
    </BarPage>
  );
}
