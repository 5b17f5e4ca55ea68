import { useIsFocused } from '@react-navigation/native';
import { createElement } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeAnimation } from '../../model/home/home_rules';
import type { BoxFit } from '../../model/promos/promo_values';
import { lazyComponent } from '../../shared/lazy_component';
import { waitForPagePaint } from '../../shared/pending_pictures';
import { useLazyComponent } from '../navigation/use_lazy_component';
import { CoverImage } from '../pictures/cover_image';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { useReducedMotion } from '../ui_library/motion/motion';

/** The animation player. Its code is large, so it loads after the rest of the tab. */
const player = lazyComponent(async () => {
  // Load the player after the pictures. The first call waits for those of the carousel, the second for those of the
  // first shelf, each for up to 3 s.
  await waitForPagePaint();
  await waitForPagePaint();
  const { VectorAnimation } = await import('../../platform/vector_animation');
  return VectorAnimation;
});

type PlayerProps = ComponentProps<NonNullable<typeof player.view>>;

/**
 * Renders the animation. If the player's code fails to load, the space stays empty, since the animation is only
 * decoration.
 */
function VectorAnimation(props: PlayerProps) {
  const { view } = useLazyComponent(player);
  return view ? createElement(view, props) : null;
}

const defaultHeight = 100;

function vectorFit(fit: BoxFit) {
  if (fit === 'none') return 'center';
  return fit === 'contain' || fit === 'scale-down' ? 'contain' : 'cover';
}

/** The editors' picture above the shelves, which can be an animation. */
export function HomeAnimationView({
  path,
  height = defaultHeight,
  containerHeight = height,
  fit = 'cover',
}: HomeAnimation) {
  const isFocused = useIsFocused();
  const isMotionReduced = useReducedMotion();
  if (!path) return null;
  return (
    <View aria-hidden style={[styles.box, { height: containerHeight }]}>
      <FadeInWidget milliseconds={400} style={{ height, alignSelf: 'stretch' }}>
        {path.includes('.gif') ? (
          <CoverImage url={path} fit={fit} />
        ) : (
          <VectorAnimation
            url={path}
            fit={vectorFit(fit)}
            isMoving={isFocused && !isMotionReduced}
          />
        )}
      </FadeInWidget>
    </View>
  );
}

const styles = StyleSheet.create({ box: { justifyContent: 'center', overflow: 'hidden' } });
