import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Order } from '../../model/orders/order';
import { linkedRoutes } from '../../routes/linked_routes';
import { HeapService } from '../../services/heap_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { trackingTexts } from '../../strings/uk/order_texts';
import { Separator } from '../ui_library/rows/separator';
import { withWholePostcodes } from '../ui_library/text/address_breaks';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';
import { showMultipleOrderLinks } from './multiple_order_links_page';
import { useJoinedTexts } from './use_joined_texts';

/** The delivery date, price, status and delivery address of an order. */
export function OrderSummary({ order }: { order: Order }) {
  const { formattedStatus, trackingUrls = [] } = order;
  const join = useJoinedTexts('   |   ');
  return (
    <View style={styles.summary}>
      <AppText role="headlineMedium" isHeading>
        {join(order.formattedTargetDeliveryDateAbbreviated, order.formattedTotalPrice)}
      </AppText>
      {trackingUrls.length > 0 ? (
        <TextLink text={formattedStatus} style={styles.status} onTap={() => trackOrder(order)} />
      ) : (
        <AppText role="headlineMedium">{formattedStatus}</AppText>
      )}
      <Separator />
      {order.shippingAddress && <Detail label={texts.to} text={order.shippingAddress} />}
      {order.deliveryInstruction && (
        <Detail label={texts.deliveryInstructions} text={order.deliveryInstruction} />
      )}
      <Separator />
    </View>
  );
}

const Detail = ({ label, text }: { label: string; text: string }) => (
  <AppText style={styles.detail}>
    <AppText style={styles.label}>{label}</AppText>
    {withWholePostcodes(text)}
  </AppText>
);

/** Opens the carrier's tracking page, or a list of the parcels if there are several. */
function trackOrder({ id, secureTrackingUrl: url, trackingUrls = [] }: Order): void {
  const heap = HeapService.instance();
  if (trackingUrls.length !== 1) {
    heap.track('show_multiple_orders_page', {
      properties: () => ({ event_path: 'order_detail_page' }),
    });
    void showMultipleOrderLinks({ orderId: id, trackingUrls });
  } else if (url) {
    heap.track('track_order_from_detail_page', { properties: () => ({ url }) });
    void rootNavigator.push(linkedRoutes.web, {
      url,
      title: trackingTexts.trackYourOrder,
    });
  }
}

const styles = StyleSheet.create({
  summary: { alignItems: 'flex-start', gap: 8 },
  status: { fontFamily: fonts.montserratBold, fontSize: 18, lineHeight: 24 },
  detail: { marginRight: 40 },
  label: { fontFamily: fonts.robotoBold },
});
