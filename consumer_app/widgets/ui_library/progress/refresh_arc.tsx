import { Animated, StyleSheet, View } from 'react-native';
import { strings } from '../../../services/string_service';
import { argb } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { Spinner } from './spinner';
import { armedPosition } from './refresh_pull';

const discSize = 41;
const arcSize = 18;
const strokeWidth = 2.5;

/**
 * The indicator of pull to refresh: a disc that slides in from the top. Its arc grows while the customer pulls, and
 * spins during the refresh.
 */
export function RefreshArc({
  position,
  scale,
  displacement,
  isSpinning,
}: {
  position: Animated.Value;
  scale: Animated.Value;
  displacement: number;
  isSpinning: boolean;
}) {
  const { primary } = useTheme().colors;
  const height = displacement + discSize + 8;
  const interpolate = <T extends number | string>(inputRange: number[], outputRange: T[]) =>
    position.interpolate<T>({ inputRange, outputRange, extrapolate: 'clamp' });
  const translateY = interpolate([0, 1], [-height, height / 2]);
  const opacity = interpolate([0, armedPosition], [0, 1]);
  const stroke = { borderTopColor: primary, borderRightColor: primary };

  // Draws the left or the right half of the arc: a box into which a half ring rotates. The part of the ring outside the
  // box is hidden.
  const renderHalf = (side: 'left' | 'right', rotate: Animated.AnimatedInterpolation<string>) => (
    <View style={[styles.half, side === 'left' ? styles.left : styles.right]}>
      <Animated.View
        style={[
          styles.ring,
          stroke,
          { transform: [{ rotate }], marginLeft: side === 'left' ? 0 : -arcSize / 2 },
        ]}
      />
    </View>
  );

  return (
    <View style={[styles.space, { height: height * 1.5 }]}>
      <Animated.View
        accessible
        role="progressbar"
        aria-label={strings.shared.refresh}
        aria-busy={isSpinning}
        style={[styles.disc, { marginTop: displacement, transform: [{ translateY }, { scale }] }]}
      >
        {isSpinning ? (
          <Spinner style={{ ...spinningRing, ...stroke, borderBottomColor: primary }} />
        ) : (
          <Animated.View style={[styles.arc, { opacity }]}>
            {renderHalf('right', interpolate([0, armedPosition], ['-135deg', '45deg']))}
            {renderHalf('left', interpolate([armedPosition, 1], ['45deg', '135deg']))}
          </Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

const spinningRing = {
  width: arcSize,
  height: arcSize,
  borderRadius: arcSize / 2,
  borderWidth: strokeWidth,
  borderColor: 'transparent',
} as const;

const styles = StyleSheet.create({
  space: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  disc: {
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: `0px 2px 5px ${argb(0x40000000)}`,
  },
  arc: { width: arcSize, height: arcSize },
  half: { position: 'absolute', width: arcSize / 2, height: arcSize, overflow: 'hidden' },
  left: { left: 0 },
  right: { right: 0 },
  ring: spinningRing,
});
