import { useState } from 'react';
import type { ComponentRef, ReactNode, Ref } from 'react';
import { Animated, Platform, Pressable, View } from 'react-native';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { animateTo } from '../motion/motion';
import { pressByKey } from './press_by_key';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/**
 * Dims while pressed. Most tappable components are based on it. `slop` extends the touch area without changing the
 * look.
 */
export function PressableSurface({
  children,
  style,
  slop = 0,
  onPressIn,
  onPressOut,
  ...rest
}: Omit<PressableProps, 'style' | 'children' | 'hitSlop'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  slop?: number;
  ref?: Ref<ComponentRef<typeof View>>;
}) {
  const [opacity] = useState(() => new Animated.Value(1));

  return (
    <AnimatedPressable
      {...rest}
      {...(!rest.disabled && pressByKey(rest.role, rest.onPress))}
      hitSlop={slop}
      onPressIn={(event) => {
        animateTo(opacity, 0.6, 80).start();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        animateTo(opacity, 1, 180).start();
        onPressOut?.(event);
      }}
      style={[style, { opacity }]}
    >
      {Platform.OS === 'web' && slop > 0 && (
        <View style={{ position: 'absolute', top: -slop, bottom: -slop, left: 0, right: 0 }} />
      )}
      {children}
    </AnimatedPressable>
  );
}
