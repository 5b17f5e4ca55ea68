import { useIsFocused } from '@react-navigation/native';
import { Suspense, lazy } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeAnimation } from '../../model/home/home_rules';
import type { BoxFit } from '../../model/promos/promo_values';
import { pageIsPainted } from '../../shared/picture_arrivals';
import { CoverImage } from '../pictures/cover_image';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { useReducedMotion } from '../ui_library/motion/motion';

/** Its player is large, so it waits until the rest of the tab is there. */
const VectorAnimation = lazy(async () => {
  // The carousel's pictures come first, and then those of the first shelf.
  await pageIsPainted();
  await pageIsPainted();
  const player = await import('../../platform/vector_animation');
  return { default: player.VectorAnimation };
});

const usualHeight = 100;

function vectorFit(fit: BoxFit) {
  if (fit === 'none') return 'center';
  return fit === 'contain' || fit === 'scale-down' ? 'contain' : 'cover';
}

/** The editors' picture above the shelves, which may move. */
export function HomeAnimationView({
  path,
  height = usualHeight,
  containerHeight = height,
  fit = 'cover',
}: HomeAnimation) {
  const isInFront = useIsFocused();
  const isReduced = useReducedMotion();
  if (!path) return null;
  return (
    <View aria-hidden style={[styles.box, { height: containerHeight }]}>
      <FadeInWidget milliseconds={400} style={{ height, alignSelf: 'stretch' }}>
        {path.includes('.gif') ? (
          <CoverImage address={path} fit={fit} />
        ) : (
          <Suspense>
            <VectorAnimation
              address={path}
              fit={vectorFit(fit)}
              isMoving={isInFront && !isReduced}
            />
          </Suspense>
        )}
      </FadeInWidget>
    </View>
  );
}

const styles = StyleSheet.create({ box: { justifyContent: 'center', overflow: 'hidden' } });
