import { StyleSheet, View } from 'react-native';
import { linkedRoutes } from '../../routes/linked_routes';
import { HttpService } from '../../services/http_service';
import { trackingTexts as texts } from '../../strings/uk/order_texts';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { fill } from '../../shared/fill';
import { useSheetFrame } from '../sheet/sheet_frame';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PaddedElement } from '../ui_library/page/padded_element';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';

interface Parcels {
  orderId: number | undefined;
  trackingUrls?: readonly string[] | undefined;
}

export const showMultipleOrderLinks = (parcels: Parcels): Promise<undefined> =>
  showVariableModalBottomSheet(() => <MultipleOrderLinksPage {...parcels} />);

/** Lists the parcels of an order with their tracking links, in a sheet. */
function MultipleOrderLinksPage({ orderId, trackingUrls = [] }: Parcels) {
  const frame = useSheetFrame();
  const track = (trackingUrl: string) => {
    const url = HttpService.instance().convertToSecureUrl(trackingUrl);
    void rootNavigator.push(linkedRoutes.web, { url, title: texts.trackYourOrder });
  };
  return (
    <PaddedElement style={styles.page}>
      <AppText role="headlineMedium" isHeading>
        {fill(texts.splitOrder, { id: String(orderId ?? '') })}
      </AppText>
      <AppText>{texts.trackEachPackage}</AppText>
      <View role="list">
        {trackingUrls.map((trackingUrl, index) => {
          const delivery = fill(texts.delivery, { number: String(index) });
          return (
            <View key={trackingUrl} role="listitem">
              {index > 0 && <Separator />}
              <View style={styles.row}>
                <AppText style={styles.name}>{delivery}</AppText>
                <CustomButton
                  type={ButtonType.primary}
                  size={ButtonSize.small}
                  eventName="track_multipart_order"
                  eventProperties={() => ({ index: String(index), tracking_url: trackingUrl })}
                  accessibilityLabel={`${texts.track}, ${delivery}`}
                  onPressed={() => track(trackingUrl)}
                >
                  {texts.track}
                </CustomButton>
              </View>
            </View>
          );
        })}
      </View>
      <CustomButton
        type={ButtonType.secondary}
        eventName="dismiss_multipart_order_sheet"
        onPressed={() => frame?.close()}
      >
        {texts.okThanks}
      </CustomButton>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1 },
});
