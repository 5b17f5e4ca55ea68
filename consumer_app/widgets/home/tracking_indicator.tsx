import { StyleSheet } from 'react-native';
import { TrackedOrderBloc, TrackedOrderEventFetch } from '../../blocs/tracked_order_bloc';
import type { TrackedOrder } from '../../model/orders/tracked_order';
import { HeapService } from '../../services/heap_service';
import { openAboveTabs } from '../../services/links/open_page';
import { trackingTexts as texts } from '../../strings/uk/order_texts';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { fill } from '../../shared/fill';
import { useLatestOrderKey } from '../order/use_latest_order_key';
import { openSheetOnce } from '../sheet/open_sheet_once';
import { PaddedElement } from '../ui_library/page/padded_element';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { NextCaseReady } from './next_case_ready';

const outForDelivery = 'is out for delivery.';

/**
 * A banner that is shown while the latest order is out for delivery and can be tracked. A tap opens the parcel's
 * tracking page, or a list if there are several parcels.
 */
export function TrackingIndicator(props: { eventPath: string }) {
  const latestOrderKey = useLatestOrderKey();
  return latestOrderKey !== undefined && <LatestOrder key={latestOrderKey} {...props} />;
}

function LatestOrder({ eventPath }: { eventPath: string }) {
  const bloc = useOwnedBloc(
    () => new TrackedOrderBloc(),
    () => new TrackedOrderEventFetch(),
  );
  const order = useBlocState(bloc).state?.order;
  if (order?.status !== outForDelivery || !order.trackingUrls?.length) return null;
  return (
    <PaddedElement style={styles.banner}>
      <NextCaseReady
        onTap={() => openTracking(order, eventPath)}
        text={
          <AppText role="headlineSmall" style={styles.text}>
            {fill(texts.onItsWay, { id: String(order.id ?? '') })}
          </AppText>
        }
      />
      <Separator />
    </PaddedElement>
  );
}

function openTracking(
  { id, secureTrackingUrl, trackingUrls }: TrackedOrder,
  eventPath: string,
): void {
  if (secureTrackingUrl === undefined) return;
  if (trackingUrls?.length === 1) {
    HeapService.instance().track('track_order_from_indicator', {
      properties: () => ({ url: secureTrackingUrl }),
    });
    const title = texts.trackYourOrder;
    openAboveTabs('web', { url: secureTrackingUrl, title });
    return;
  }
  HeapService.instance().track('show_multiple_orders_page', {
    properties: () => ({ event_path: eventPath }),
  });
  openSheetOnce(
    () => import('../order/multiple_order_links_page'),
    (page) => page.showMultipleOrderLinks({ orderId: id, trackingUrls }),
  );
}

const styles = StyleSheet.create({
  banner: { gap: 8, paddingBottom: 8 },
  text: { fontSize: 14 },
});
