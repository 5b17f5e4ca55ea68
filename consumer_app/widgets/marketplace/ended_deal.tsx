import { StyleSheet, View } from 'react-native';
import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { FormatService } from '../../services/format_service';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill } from '../../shared/fill';
import { AppText } from '../ui_library/text/app_text';
import { ExpectedDeliveryDate } from './expected_delivery_date';

/** What came of a deal. */
export function EndedDeal({
  pitch,
  pitchProgress: { dealIsOn, numberSold = 0 } = {},
}: {
  pitch: Pitch;
  pitchProgress: Partial<PitchProgress> | undefined;
}) {
  const { estimatedDeliveryDate, minimumCases = 0, mobileCaseProduct } = pitch;
  const missing = minimumCases - numberSold;
  const format = FormatService.instance();
  // Just after the end the shop may not have called it a success yet.
  const isSuccess = pitch.wasSuccessful || (dealIsOn && missing <= 0);
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {texts.closed}
      </AppText>
      <AppText role="headlineMedium">{isSuccess ? texts.success : texts.missedTarget}</AppText>
      {isSuccess ? (
        <AppText>
          {fill(texts.saved, {
            bidderCount: String(numberSold),
            savePercentage: mobileCaseProduct?.savingPercentage ?? '',
            salePrice: mobileCaseProduct?.formattedSalePrice ?? '',
          })}
        </AppText>
      ) : (
        missing > 0 && (
          <AppText>
            {fill(texts.short, {
              missingBids: format.formatNumber(missing),
              minimumBids: String(minimumCases),
            })}
          </AppText>
        )
      )}
      {isSuccess && <ExpectedDeliveryDate date={estimatedDeliveryDate} />}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 16 } });
