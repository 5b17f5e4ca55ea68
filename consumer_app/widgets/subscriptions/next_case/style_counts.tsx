import { StyleSheet, View } from 'react-native';
import type { WineStyle } from '../../../model/wine_profile/wine_style';
import { WineStyleService } from '../../../services/wine_style_service';
import { AppColors, disabledGrey } from '../../../shared/app_colors';
import { AppText } from '../../ui_library/text/app_text';

/** The number of bottles of each wine style, beside the colour of the style. */
export const StyleCounts = ({
  counts = new Map(),
}: {
  counts: ReadonlyMap<WineStyle | undefined, number> | undefined;
}) => (
  <View style={styles.lines}>
    {[...counts].map(
      ([style, count]) =>
        style && (
          <View key={style} style={styles.line}>
            <View
              style={[
                styles.dot,
                { backgroundColor: AppColors.colorByStyle[style] ?? disabledGrey },
              ]}
            />
            <AppText style={styles.words}>
              {WineStyleService.instance().displayCount(style, count)}
            </AppText>
          </View>
        ),
    )}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  words: { flexShrink: 1 },
});
