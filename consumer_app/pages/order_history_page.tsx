import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecentOrdersEventFetch } from '../blocs/events/bloc_recent_orders_event';
import type { Loadable } from '../blocs/pieces/loadable';
import { RecentOrdersBloc } from '../blocs/recent_orders_bloc';
import { OrderOption } from '../model/orders/order_option';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { orderHistoryTexts as texts } from '../strings/uk/order_history_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { OrderHistoryRow } from '../widgets/order/order_history_row';
import type { PastOrder } from '../widgets/order/order_history_row';
import { OrderTypeSelector } from '../widgets/order/order_selector';
import { CustomShimmer } from '../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../widgets/shimmer/shimmer_shapes';
import { ListPage } from '../widgets/ui_library/page/list_page';

// Render enough rows at first to fill the screen. By default, the list renders two rows at a time.
const firstRows = { initialDrawBatchSize: 12 };

const listOf = (bloc: RecentOrdersBloc): Loadable<readonly PastOrder[]> =>
  ({
    [OrderOption.orders]: bloc.orders,
    [OrderOption.preorders]: bloc.preorders,
    [OrderOption.marketplace]: bloc.marketplaceBids,
  })[bloc.orderOption ?? OrderOption.orders];

/** Lists the customer's orders, pre-orders, or bids for group deals. */
export function OrderHistoryPage({
  orderOption,
}: {
  /** The kind of orders to show first. Defaults to ordinary orders. */
  orderOption?: 'marketplace' | 'preorders';
}) {
  const bloc = useOwnedBloc(
    () => new RecentOrdersBloc(),
    () => new RecentOrdersEventFetch(OrderOption[orderOption ?? 'orders']),
  );
  usePageAnalytics({
    pageName: 'order_history',
    viewEvent: 'view_order_history_page',
    pageUrl: bloc.orderOption ?? OrderOption.orders,
  });
  const { version } = useBlocState(bloc);
  const { hasFailed, value: items } = listOf(bloc);
  const load = useCallback(
    () => bloc.emitEvent(new RecentOrdersEventFetch(bloc.orderOption)),
    [bloc],
  );
  const renderOrder = useCallback(
    (order: PastOrder) => <OrderHistoryRow item={order} onDealClosed={load} />,
    [load],
  );
  return (
    <ListPage
      title={texts.title}
      list={{ items, hasFailed: !items && hasFailed, hasMore: false }}
      onLoad={load}
      renderItem={renderOrder}
      keyOf={({ id }, index) => `${index} ${id}`}
      version={version}
      overrideProps={firstRows}
      skeleton={<LoadingRows />}
      header={
        <View style={styles.selector}>
          <OrderTypeSelector bloc={bloc} />
        </View>
      }
    />
  );
}

const LoadingRows = () => (
  <CustomShimmer
    builder={() =>
      [1, 2, 3, 4, 5].map((row) => (
        <View key={row} style={styles.loadingRow}>
          <ShimmerContainer height={18} width="50%" />
          <ShimmerContainer height={14} width="70%" />
        </View>
      ))
    }
  />
);

const styles = StyleSheet.create({
  selector: { paddingVertical: 16 },
  loadingRow: { gap: 8, paddingVertical: 12 },
});
