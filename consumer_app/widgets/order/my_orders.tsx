import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { RecentOrdersEventFetchLatest } from '../../blocs/events/bloc_recent_orders_event';
import { RecentOrdersBloc } from '../../blocs/recent_orders_bloc';
import type { Order } from '../../model/orders/order';
import type { OrderLine } from '../../model/orders/order_line';
import { ProductType } from '../../model/product/product_type';
import { orderRoutes } from '../../routes/order_routes';
import { LayoutService } from '../../services/layout_service';
import { textGrey } from '../../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { ShelfController } from '../../shared/shelf_controller';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { Shelf } from '../shelves/shelf';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer, ShimmerTextLine } from '../shimmer/shimmer_shapes';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, placeholder } from '../wine_item/wine_item_props';

/** Shows the customer's latest order across the full width of the page. Renders nothing if there is none. */
export function MyOrders() {
  const load = () => new RecentOrdersEventFetchLatest();
  const bloc = useOwnedBloc(() => new RecentOrdersBloc(), load);
  useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const { hasFailed, value: latest } = bloc.latestOrder;
  if (hasFailed) {
    return (
      <View style={{ paddingHorizontal }}>
        <ErrorText onTap={() => bloc.emitEvent(load())} />
      </View>
    );
  }
  if (!latest) return <LoadingOrder />;
  return latest.order ? <LatestOrder order={latest.order} /> : null;
}

function LatestOrder({ order }: { order: Order }) {
  const [controller] = useState(() => new ShelfController());
  const paddingHorizontal = useHorizontalPagePadding();
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  const itemProps = { coverHeight, showDescription: false, showPriceLabel: false };
  const lines = order.visibleOrderLines;
  return (
    <FadeInWidget milliseconds={400} style={styles.order}>
      <AppText role="headlineMedium" isHeading style={{ paddingHorizontal }}>
        {texts.latest}
      </AppText>
      {lines.length > 0 && (
        <View>
          <Shelf
            controller={controller}
            dotColor={textGrey}
            items={lines.map((line, index) => (
              <WineItem key={index} {...itemProps} {...itemOf(line)} />
            ))}
            placeholder={
              <WineItem {...placeholder({ ...itemProps, itemType: WineItemType.Order })} />
            }
          />
        </View>
      )}
      <View style={[styles.order, { paddingHorizontal }]}>
        <CustomButton
          type={ButtonType.primary}
          eventName="view_order"
          onPressed={() => void rootNavigator.push(orderRoutes.orderDetail, { order })}
        >
          {texts.view}
        </CustomButton>
        <Separator />
      </View>
    </FadeInWidget>
  );
}

const itemOf = (line: OrderLine) => ({
  itemType: WineItemType.Order,
  name: line.productName ?? '',
  price: line.formattedUnitPrice ?? '',
  urlString: line.productUrlString,
  quantity: line.quantity,
  isCase: line.product?.productTypeEnum === ProductType.Case,
  lowStock: line.product?.stockLevel === 1,
  path: 'profile/my_orders',
  confirmationType: undefined,
});

function LoadingOrder() {
  const paddingHorizontal = useHorizontalPagePadding();
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  return (
    <View style={{ paddingHorizontal }}>
      <CustomShimmer
        builder={() => (
          <View style={styles.order}>
            <ShimmerTextLine />
            <ShimmerContainer height={coverHeight} />
            <ShimmerContainer height={coverHeight / 2} />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ order: { gap: 16 } });
