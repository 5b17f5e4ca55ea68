import { StyleSheet, View } from 'react-native';
import type { KeyDownEvent } from 'react-native';
import { brandBlue } from '../../shared/app_colors';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { AppIcon } from '../icons/app_icon';
import type { IconName } from '../icons/icon_shapes';
import { SlideArea } from '../sheet/pull_area';
import { heartsInWords, maxHearts } from './rating_hearts';

const slotWidth = 48;
const step = 0.5;

const keySteps: Record<string, number> = {
  ArrowRight: step,
  ArrowUp: step,
  ArrowLeft: -step,
  ArrowDown: -step,
  Home: -maxHearts,
  End: maxHearts,
};

const clamp = (rating: number) => Math.min(maxHearts, Math.max(step, rating));

/**
 * Returns the rating for a touch. `x` is the distance from the left edge of the touch area. The lowest rating is half a
 * heart.
 */
export const ratingAt = (x: number): number => clamp(x / slotWidth - 0.5);

function heartAt(index: number, rating: number): IconName {
  if (index >= rating) return 'emptyHeart';
  return index < rating - 0.5 ? 'filledHeart' : 'halfHeart';
}

/** Lets the customer rate with hearts: by tapping, sliding, arrow keys or a screen reader. */
export function SmoothHeartRating({
  rating = 0,
  onChanged,
}: {
  rating: number | undefined;
  onChanged: (rating: number) => void;
}) {
  const roundedRating = Math.ceil(rating * 2) / 2;
  const change = (by: number) => onChanged(clamp(roundedRating + by));
  return (
    <SlideArea onSlide={(x) => onChanged(ratingAt(x))} style={styles.area}>
      <View
        accessible
        role="slider"
        tabIndex={0}
        aria-label={texts.howMuch}
        aria-valuemin={0}
        aria-valuemax={maxHearts}
        aria-valuenow={roundedRating}
        aria-valuetext={roundedRating > 0 ? heartsInWords(roundedRating) : texts.noHearts}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          change(nativeEvent.actionName === 'increment' ? step : -step)
        }
        onKeyDown={(event: KeyDownEvent) => {
          const by = keySteps[event.nativeEvent.key];
          if (by === undefined) return;
          event.preventDefault();
          change(by);
        }}
        style={styles.row}
      >
        {Array.from({ length: maxHearts }, (_, index) => (
          <AppIcon
            key={index}
            name={heartAt(index, rating)}
            size={44}
            color={brandBlue}
            style={styles.heart}
          />
        ))}
      </View>
    </SlideArea>
  );
}

const styles = StyleSheet.create({
  // The touch area starts half a heart before the first heart, as `ratingAt` expects. A touch on the left half of a
  // heart then selects half of that heart, and a touch on the right half selects all of it.
  area: { alignSelf: 'flex-start', marginLeft: -slotWidth / 2, paddingLeft: slotWidth / 2 },
  row: { flexDirection: 'row' },
  heart: { width: slotWidth, alignItems: 'center' },
});
