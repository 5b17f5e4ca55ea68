import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { PitchProgress } from '../../model/marketplace/marketplace_response';
import type { Pitch } from '../../model/marketplace/pitch';
import { AuthService } from '../../services/auth_service';
import { brandBlue, separatorGrey, successGreen } from '../../shared/app_colors';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { fill, fillKnown } from '../../shared/fill';
import { AppIcon } from '../icons/app_icon';
import { AppText } from '../ui_library/text/app_text';
import { TextContainer } from '../ui_library/text/text_container';
import { ExpectedDeliveryDate } from './expected_delivery_date';

/** Shows how many cases of a deal are sold, and whether the customer has placed a bid. */
export function BiddingProgress({
  pitch: { estimatedDeliveryDate, maximumCases, minimumCases },
  pitchProgress: { dealIsOn, dealOutstanding, minPerc = 0, numberLeft, soldPerc = 0 },
  hasBid,
}: {
  pitch: Pitch;
  pitchProgress: PitchProgress;
  hasBid: boolean;
}) {
  const soldPercent = Math.min(100, soldPerc);
  const bidsUrl = AuthService.instance().websiteUrl('account/marketplacebids');
  const statusText = dealIsOn
    ? fillKnown(texts.dealIsOn, { bidsRemaining: numberLeft?.toString() })
    : fillKnown(texts.dealNeeds, { outstandingBids: dealOutstanding?.toString() });
  return (
    <View>
      <Marks
        gap={16}
        percent={minPerc}
        minimum={<Label text={fillKnown(texts.minimum, { cases: minimumCases?.toString() })} />}
        maximum={<Label text={fillKnown(texts.maximum, { cases: maximumCases?.toString() })} />}
      />
      <View style={styles.markers}>
        <Marks
          gap={4}
          percent={minPerc}
          minimum={<AppIcon name="marketplaceIndicator" size={8} color="black" />}
          maximum={<AppIcon name="marketplaceEndIndicator" size={8} color="black" />}
        />
      </View>
      <View
        accessible
        role="progressbar"
        aria-label={texts.progress}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={soldPercent}
        style={styles.track}
      >
        <View
          style={[
            styles.bar,
            {
              width: `${soldPercent}%`,
              backgroundColor: soldPerc >= minPerc ? successGreen : brandBlue,
            },
          ]}
        />
      </View>
      {statusText !== undefined && <AppText style={styles.state}>{statusText}</AppText>}
      <ExpectedDeliveryDate date={estimatedDeliveryDate} />
      {hasBid && (
        <View style={styles.ownBid}>
          <TextContainer texts={[fill(texts.youHaveBid, { address: bidsUrl })]} />
        </View>
      )}
    </View>
  );
}

/**
 * Places the mark for the minimum number of cases at `percent` % of the width, and that for the maximum at the right
 * end. If they would overlap, moves the first one further left.
 */
const Marks = ({
  gap,
  percent,
  minimum,
  maximum,
}: {
  /** The smallest distance between the marks for the minimum and the maximum, in points. */
  gap: number;
  percent: number;
  minimum: ReactNode;
  maximum: ReactNode;
}) => (
  <View style={styles.marks}>
    <View style={{ flexBasis: `${percent}%`, flexShrink: 1 }} />
    {minimum}
    <View style={{ flexGrow: 1, minWidth: gap }} />
    {maximum}
  </View>
);

const Label = ({ text }: { text: string | undefined }) => (
  <AppText numberOfLines={1} style={styles.label}>
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  marks: { flexDirection: 'row' },
  label: { flexShrink: 0 },
  markers: { paddingVertical: 4 },
  track: {
    height: 15,
    marginBottom: 16,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: separatorGrey,
  },
  bar: { height: 15 },
  state: { fontFamily: fonts.robotoBold, marginBottom: 8 },
  ownBid: { marginTop: 16 },
});
