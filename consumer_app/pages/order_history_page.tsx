import { FlashList } from '@shopify/flash-list';
import { useEffect } from 'react';
import { Animated, StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RecentOrdersEventFetch } from '../blocs/events/bloc_recent_orders_event';
import { RecentOrdersBloc } from '../blocs/recent_orders_bloc';
import { OrderOption } from '../model/orders/order_option';
import { HeapService } from '../services/heap_service';
import { strings } from '../services/string_service';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../shared/page_padding';
import { orderHistoryTexts as texts } from '../strings/uk/order_history_texts';
import { usePage } from '../widgets/navigation/page_state';
import { OrderHistoryRow } from '../widgets/order/order_history_row';
import type { PastOrder } from '../widgets/order/order_history_row';
import { OrderTypeSelector } from '../widgets/order/order_selector';
import { CustomShimmer } from '../widgets/shimmer/custom_shimmer';
import { ShimmerContainer } from '../widgets/shimmer/shimmer_shapes';
import { AnimatedAppBar, useAppBarScroll } from '../widgets/ui_library/animated_app_bar';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { ListCell } from '../widgets/ui_library/page/list_cell';
import { AppText } from '../widgets/ui_library/text/app_text';

const AnimatedList = Animated.createAnimatedComponent(FlashList<PastOrder>);

// A screenful at once: by itself the list measures two rows after two rows.
const firstRows = { initialDrawBatchSize: 12 };

const listOf = (bloc: RecentOrdersBloc): readonly PastOrder[] | undefined =>
  ({
    [OrderOption.orders]: bloc.orders,
    [OrderOption.preorders]: bloc.preorders,
    [OrderOption.marketplace]: bloc.marketplaceBids,
  })[bloc.orderOption ?? OrderOption.orders];

/** Everything that the customer has ordered, one kind at a time. */
export function OrderHistoryPage({
  orderOption,
}: {
  /** Orders that were placed, unless another kind is named. */
  orderOption?: 'marketplace' | 'preorders';
}) {
  const bloc = useOwnedBloc(
    () => new RecentOrdersBloc(),
    () => new RecentOrdersEventFetch(OrderOption[orderOption ?? 'orders']),
  );
  usePage({ pageName: 'order_history', pageUrl: bloc.orderOption ?? OrderOption.orders });
  useEffect(() => HeapService.instance().track('view_order_history_page'), []);
  const { state } = useBlocState(bloc);
  const scroll = useAppBarScroll();
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();

  const isWaiting = !state || state.isFetching;
  const hasFailed = state?.hasNetworkFailure ?? false;
  const orders = isWaiting || hasFailed ? [] : (listOf(bloc) ?? []);
  const inPlaceOfOrders = () => {
    if (isWaiting) return <LoadingRows />;
    if (!hasFailed) return <AppText style={styles.nothing}>{strings.shared.noResults}</AppText>;
    return <ErrorText onTap={() => bloc.emitEvent(new RecentOrdersEventFetch(bloc.orderOption))} />;
  };
  return (
    <View style={styles.page}>
      <AnimatedAppBar scroll={scroll} title={texts.title} showBackButton />
      <AnimatedList
        {...scroll.props}
        data={orders}
        keyExtractor={({ id }, index) => `${index} ${id}`}
        renderItem={({ item }) => <OrderHistoryRow item={item} />}
        CellRendererComponent={ListCell}
        drawDistance={height / 2}
        overrideProps={firstRows}
        ListHeaderComponent={
          <View style={styles.selector}>
            <OrderTypeSelector bloc={bloc} />
          </View>
        }
        ListEmptyComponent={inPlaceOfOrders()}
        contentContainerStyle={[
          scroll.props.contentContainerStyle,
          { paddingHorizontal, paddingBottom: bottom + 16 },
        ]}
      />
    </View>
  );
}

const LoadingRows = () => (
  <CustomShimmer
    isLoaded={false}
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
  page: { flex: 1, backgroundColor: 'white' },
  selector: { paddingVertical: 16 },
  nothing: { paddingVertical: 16 },
  loadingRow: { gap: 8, paddingVertical: 12 },
});
