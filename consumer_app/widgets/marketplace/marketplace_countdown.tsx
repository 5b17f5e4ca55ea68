import { StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import type { Pitch } from '../../model/marketplace/pitch';
import { separatorGrey } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { useTextBounds } from '../ui_library/text/text_bounds';
import { useTimeUntil } from './use_time_until';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** Shows the time left to place a bid. Stays at zero after the end. */
export function MarketplaceCountdown({ pitch, onEnd }: { pitch: Pitch; onEnd: () => void }) {
  const timeLeft = useTimeUntil(pitch, pitch.endDate, onEnd);
  const bubbles: [value: number, label: string][] = [
    [Math.floor(timeLeft / day), texts.days],
    [Math.floor((timeLeft % day) / hour), texts.hours],
    [Math.floor((timeLeft % hour) / minute), texts.minutes],
  ];
  const spoken = bubbles.map(([value, label]) => `${value} ${label}`).join(', ');
  return (
    <View accessible role="timer" aria-label={`${texts.timeLeft}: ${spoken}`} style={styles.row}>
      {bubbles.map(([value, label]) => (
        <TimeBubble key={label} value={value} label={label} />
      ))}
    </View>
  );
}

/** A number in a circle. The text grows with the circle and, as far as it fits, with the customer's text size. */
function TimeBubble({ value, label }: { value: number; label: string }) {
  const { text } = useTheme();
  const { textScale } = useTextBounds();
  const { height, width } = useWindowDimensions();
  const size = Math.min(height, width) / 4 - 16;
  const fontSizeStyle = (share: number, maxHeightShare: number) => ({
    fontSize: Math.max(12, size * Math.min(share * textScale, maxHeightShare)),
  });
  return (
    <View style={[styles.bubble, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text allowFontScaling={false} style={[text.displayMedium, fontSizeStyle(0.29, 0.36)]}>
        {value}
      </Text>
      <Text allowFontScaling={false} style={[text.bodyMedium, fontSizeStyle(0.17, 0.22)]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24, paddingVertical: 8 },
  bubble: { alignItems: 'center', justifyContent: 'center', backgroundColor: separatorGrey },
});
