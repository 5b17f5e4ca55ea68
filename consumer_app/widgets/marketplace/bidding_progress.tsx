import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { AuthService } from '../../services/auth_service';
import { brandBlue, separatorGrey, successGreen } from '../../shared/app_colors';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill } from '../../strings_config';
import { AppIcon } from '../icons/app_icon';
import { AppText } from '../ui_library/text/app_text';
import { TextContainer } from '../ui_library/text/text_container';
import { ExpectedDeliveryDate } from './expected_delivery_date';

/** How far a deal has come, and whether the customer takes part. */
export function BiddingProgress({
  pitch: { estimatedDeliveryDate, maximumCases, minimumCases },
  pitchProgress: { dealIsOn, dealOutstanding, minPerc = 0, numberLeft, soldPerc = 0 },
  hasBid,
}: {
  pitch: Pitch;
  pitchProgress: PitchProgress;
  hasBid: boolean;
}) {
  const sold = Math.min(100, soldPerc);
  const bids = AuthService.instance().websiteUrl('account/marketplacebids');
  return (
    <View>
      <View style={styles.labels}>
        <View style={{ flexBasis: `${minPerc}%`, flexShrink: 1 }} />
        <AppText>{fill(texts.minimum, { cases: String(minimumCases) })}</AppText>
        <View style={styles.between} />
        <AppText>{fill(texts.maximum, { cases: String(maximumCases) })}</AppText>
      </View>
      <View style={styles.markers}>
        <View style={{ left: `${minPerc}%` }}>
          <AppIcon name="marketplaceIndicator" size={8} color="black" />
        </View>
        <AppIcon name="marketplaceEndIndicator" size={8} color="black" />
      </View>
      <View
        accessible
        role="progressbar"
        aria-label={texts.progress}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={sold}
        style={styles.track}
      >
        <View
          style={[
            styles.bar,
            { width: `${sold}%`, backgroundColor: soldPerc >= minPerc ? successGreen : brandBlue },
          ]}
        />
      </View>
      <AppText style={styles.state}>
        {dealIsOn
          ? fill(texts.dealIsOn, { bidsRemaining: String(numberLeft) })
          : fill(texts.dealNeeds, { outstandingBids: String(dealOutstanding) })}
      </AppText>
      <ExpectedDeliveryDate date={estimatedDeliveryDate} />
      {hasBid && (
        <View style={styles.ownBid}>
          <TextContainer texts={[fill(texts.youHaveBid, { address: bids })]} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The minimum's label begins at its marker, and gives way to the one at the end.
  labels: { flexDirection: 'row' },
  between: { flexGrow: 1, minWidth: 16 },
  markers: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 4 },
  track: { height: 15, borderRadius: 3, overflow: 'hidden', backgroundColor: separatorGrey },
  bar: { height: 15 },
  state: { fontFamily: fonts.robotoBold, marginTop: 16, marginBottom: 8 },
  ownBid: { marginTop: 16 },
});
