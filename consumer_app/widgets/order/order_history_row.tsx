import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import type { TextRole } from '../../app_theme_data';
import { MarketplaceBid } from '../../model/orders/marketplace_bid';
import { Order } from '../../model/orders/order';
import type { Preorder } from '../../model/orders/preorder';
import { linkedRoutes } from '../../routes/linked_routes';
import { orderRoutes } from '../../routes/order_routes';
import { productRoutes } from '../../routes/product_routes';
import { FormatService } from '../../services/format_service';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { fill } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { useNavigator } from '../navigation/page_context';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { trackedTap } from '../ui_library/buttons/tracked_tap';
import type { TapEvent } from '../ui_library/buttons/tracked_tap';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { useJoinedTexts } from './use_joined_texts';

export type PastOrder = Order | MarketplaceBid | Preorder;

/** An order, a bid or a pre-order in the history. A tap opens the order, the deal or the pre-ordered case. */
export function OrderHistoryRow({
  item,
  onDealClosed,
}: {
  item: PastOrder;
  /** Called when the customer returns from a deal's page, where they may have placed another bid. */
  onDealClosed: () => void;
}) {
  const navigator = useNavigator();
  const join = useJoinedTexts();
  if (item instanceof Order) {
    return (
      <Row
        title={fill(texts.order, { id: String(item.id ?? '') })}
        titleStyle={styles.order}
        lines={[join(item.formattedTargetDeliveryDateAbbreviated, item.formattedTotalPrice)]}
        eventName="tap_view_order_history_tile"
        onTap={
          item.id === undefined
            ? undefined
            : () => void navigator.push(orderRoutes.orderDetail, { order: item })
        }
      />
    );
  }
  if (item instanceof MarketplaceBid) {
    const { formattedBidPrice, formattedStatus, id, pitchId, productDescription = '' } = item;
    const hasName = FormatService.instance().hasContent(productDescription);
    const name = hasName ? productDescription : texts.marketplaceOrder;
    const date = item.formattedEstimatedDeliveryDateAbbreviated;
    return (
      <Row
        title={id === undefined ? name : `${name} #${id}`}
        lines={[join(date, formattedBidPrice, formattedStatus)]}
        eventName="tap_view_order_history_tile"
        onTap={
          pitchId === undefined
            ? undefined
            : () => void navigator.push(linkedRoutes.marketplace, { pitchId }).then(onDealClosed)
        }
      />
    );
  }
  const { formattedProductName: product, productUrl } = item;
  const open = (caseUrl: string) =>
    void navigator.push(productRoutes.productCase, { caseUrl, eventPath: 'preorder_history' });
  return (
    <Row
      title={product}
      titleRole="titleSmall"
      lines={[
        fill(texts.quantityPreordered, { quantity: item.formattedQuantity }),
        fill(texts.estimatedDelivery, { date: item.formattedExpectedDateAbbreviated }),
        fill(texts.latestDelivery, { date: item.formattedLatestExpectedDateAbbreviated }),
      ]}
      eventName="view_preorder_history_item"
      eventProperties={() => ({ product, product_url: productUrl })}
      onTap={productUrl ? () => open(productUrl) : undefined}
    />
  );
}

// Constant elements, so that React skips them when the list reuses a row.
const chevron = <AppIcon name="chevronRight" />;
const separator = <Separator spacingMultiplier={0} />;

function Row({
  title,
  titleRole = 'titleMedium',
  titleStyle,
  lines,
  onTap,
  ...event
}: TapEvent & {
  title: string;
  titleRole?: TextRole;
  titleStyle?: TextStyle;
  lines: string[];
  onTap: (() => void) | undefined;
}) {
  return (
    <View>
      <PressableSurface
        role="button"
        disabled={!onTap}
        onPress={onTap && trackedTap(event, onTap)}
        style={styles.row}
      >
        <View style={styles.texts}>
          <AppText role={titleRole} style={titleStyle}>
            {title}
          </AppText>
          {lines.map((text, index) => (
            <AppText key={index}>{text}</AppText>
          ))}
        </View>
        {onTap && chevron}
      </PressableSurface>
      {separator}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  order: { fontSize: 15 },
});
