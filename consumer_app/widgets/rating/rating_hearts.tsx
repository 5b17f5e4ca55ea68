import { StyleSheet, View } from 'react-native';
import { strings } from '../../services/string_service';
import { brandBlue } from '../../shared/app_colors';
import { fill } from '../../strings_config';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';

export const mostHearts = 5;

/** What screen readers say in place of the hearts. */
export const heartsInWords = (rating: number): string =>
  fill(strings.cards.hearts, { hearts: String(rating) });

/** The hearts that somebody gave a product. Any part of one is half a heart. */
export function RatingHearts({ rating }: { rating: number }) {
  const filled = Math.floor(rating);
  const hearts = Array.from({ length: mostHearts }, (_, index): IconName => {
    if (index < filled) return 'filledHeart';
    return index < rating ? 'halfHeart' : 'emptyHeart';
  });
  return (
    <View accessible role="img" aria-label={heartsInWords(rating)} style={styles.row}>
      {hearts.map((heart, index) => (
        <AppIcon key={index} name={heart} size={18} color={brandBlue} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 } });
