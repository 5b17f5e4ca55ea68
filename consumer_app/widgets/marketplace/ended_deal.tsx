import { StyleSheet, View } from 'react-native';
import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { FormatService } from '../../services/format_service';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill, fillKnown } from '../../shared/fill';
import { AppText } from '../ui_library/text/app_text';
import { ExpectedDeliveryDate } from './expected_delivery_date';

/** Shows whether a deal was successful. */
export function EndedDeal({
  pitch,
  pitchProgress: { dealIsOn, numberSold } = {},
}: {
  pitch: Pitch;
  pitchProgress: Partial<PitchProgress> | undefined;
}) {
  const { estimatedDeliveryDate, minimumCases, mobileCaseProduct } = pitch;
  // `NaN` if a number is unknown. Since `NaN > 0` is false, no bids count as missing in that case.
  const missingBids = (minimumCases ?? NaN) - (numberSold ?? NaN);
  // Just after the end of a deal, `wasSuccessful` may not be set yet. Until then, the deal is a success if enough cases
  // were sold.
  const isSuccess = pitch.wasSuccessful || (dealIsOn && !(missingBids > 0));
  const outcome = isSuccess
    ? fillKnown(texts.saved, {
        bidderCount: numberSold?.toString(),
        savePercentage: mobileCaseProduct?.savingPercentage,
        salePrice: mobileCaseProduct?.formattedSalePrice,
      })
    : missingBids > 0 &&
      fill(texts.missedTargetBy, {
        missingBids: FormatService.instance().formatNumber(missingBids),
        minimumBids: String(minimumCases),
      });
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {texts.closed}
      </AppText>
      <AppText role="headlineMedium">{isSuccess ? texts.success : texts.missedTarget}</AppText>
      {outcome && <AppText>{outcome}</AppText>}
      {isSuccess && <ExpectedDeliveryDate date={estimatedDeliveryDate} />}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 16 } });
