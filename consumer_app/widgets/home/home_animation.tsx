import { Suspense, lazy } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeAnimation } from '../../model/home/home_rules';
import type { BoxFit } from '../../model/promos/promo_values';
import { CoverImage } from '../pictures/cover_image';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { useReducedMotion } from '../ui_library/motion/motion';

const VectorAnimation = lazy(async () => ({
  default: (await import('../../platform/vector_animation')).VectorAnimation,
}));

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
  const isReduced = useReducedMotion();
  if (!path) return null;
  return (
    <View aria-hidden style={[styles.box, { height: containerHeight }]}>
      <FadeInWidget milliseconds={400} style={{ height, alignSelf: 'stretch' }}>
        {path.includes('.gif') ? (
          <CoverImage address={path} fit={fit} />
        ) : (
          <Suspense>
            <VectorAnimation address={path} fit={vectorFit(fit)} isMoving={!isReduced} />
          </Suspense>
        )}
      </FadeInWidget>
    </View>
  );
}

const styles = StyleSheet.create({ box: { justifyContent: 'center', overflow: 'hidden' } });
