import { StyleSheet, View } from 'react-native';
import type { Pitch } from '../../model/marketplace/pitch';
import { FormatService } from '../../services/format_service';
import { marketplaceTexts as texts } from '../../strings/uk/marketplace_texts';
import { AppText } from '../ui_library/text/app_text';
import { useTimeUntil } from './use_time_until';

/** Shows when the bidding starts. */
export function StartOfDeal({ pitch, onStart }: { pitch: Pitch; onStart: () => void }) {
  const { startDate } = pitch;
  useTimeUntil(pitch, startDate, onStart);
  return (
    <View style={styles.section}>
      <AppText>{texts.willStartOn}</AppText>
      <AppText role="displayMedium">
        {startDate && FormatService.instance().longDate.format(startDate)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
