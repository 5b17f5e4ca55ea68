import { StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';
import { brandBlue } from '../../shared/app_colors';
import { fill } from '../../shared/fill';
import { shapeOf } from '../icons/icon_shapes';
import type { IconName } from '../icons/icon_shapes';
import { SvgDrawing } from '../icons/svg_drawing';

export const maxHearts = 5;

/** Returns the text that screen readers read instead of the hearts. */
export const heartsInWords = (rating: number): string =>
  fill(strings.cards.hearts, { hearts: String(rating) });

/** Shows a rating as hearts. Any fraction counts as half a heart. The hearts shrink if there is not enough space. */
export function RatingHearts({ rating }: { rating: number }) {
  const filled = Math.floor(rating);
  const hearts = Array.from({ length: maxHearts }, (_, index): IconName => {
    if (index < filled) return 'filledHeart';
    return index < rating ? 'halfHeart' : 'emptyHeart';
  });
  return (
    <View accessible role="img" aria-label={heartsInWords(rating)} style={styles.row}>
      {hearts.map((heart, index) => (
        <View key={index} style={styles.heart}>
          <SvgDrawing {...shapeOf(heart)} size="100%" color={brandBlue} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  heart: { flexShrink: 1, width: 18, aspectRatio: 1 },
});
