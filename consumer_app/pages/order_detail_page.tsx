import { StyleSheet, View } from 'react-native';
import { RecentOrdersEventFetchOrder } from '../blocs/events/bloc_recent_orders_event';
import { RecentOrdersBloc } from '../blocs/recent_orders_bloc';
import type { Order } from '../model/orders/order';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { orderHistoryTexts as texts } from '../strings/uk/order_history_texts';
import { fill } from '../shared/fill';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { OrderLineCard } from '../widgets/order/order_line_card';
import { OrderSummary } from '../widgets/order/order_summary';
import { PremixedCaseWarning } from '../widgets/order/premixed_case_warning';
import { PreviousOrderPriceBreakdown } from '../widgets/order/previous_order_price_breakdown';
import { LoadableView } from '../widgets/ui_library/page/loadable_view';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Shows one order. Uses only the id of `order`, and loads the rest. */
export function OrderDetailPage({ order: { id = 0 } }: { order: Pick<Order, 'id'> }) {
  usePageAnalytics({ pageName: 'order_detail', viewEvent: 'view_order_detail_page' });
  const load = () => new RecentOrdersEventFetchOrder(id);
  const bloc = useOwnedBloc(() => new RecentOrdersBloc(), load);
  useBlocState(bloc);
  return (
    <ScrollPage title={fill(texts.order, { id: String(id) })}>
      <LoadableView
        data={bloc.order}
        skeleton={<FetchingIndicator />}
        onRetry={() => bloc.emitEvent(load())}
      >
        {(order) => (
          <View style={styles.order}>
            <OrderSummary order={order} />
            <AppText role="headlineMedium" isHeading>
              {texts.inTheOrder}
            </AppText>
            {order.containsPremixedCase && <PremixedCaseWarning />}
            {order.visibleOrderLines.map((line, index) => (
              <OrderLineCard key={index} line={line} />
            ))}
            <PreviousOrderPriceBreakdown order={order} />
          </View>
        )}
      </LoadableView>
    </ScrollPage>
  );
}

const styles = StyleSheet.create({ order: { gap: 16 } });
