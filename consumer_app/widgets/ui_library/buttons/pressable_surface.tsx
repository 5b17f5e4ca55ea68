import { useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, Pressable, View } from 'react-native';
import type { GestureResponderEvent, KeyDownEvent, PressableProps, ViewStyle } from 'react-native';
import type { StyleProp } from 'react-native';
import { glideTo } from '../motion/motion';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const choices = new Set(['radio', 'checkbox', 'switch']);

/**
 * What every tappable thing of the kit stands on: it dims calmly while pressed. `slop` widens the
 * area that reacts to a finger, above and below, without changing what is drawn.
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
}) {
  const [opacity] = useState(() => new Animated.Value(1));
  const { onPress, role } = rest;

  // Browsers press buttons with the space bar by themselves, but no other control.
  const pressWithSpace = (event: KeyDownEvent) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  };
  const needsSpace = Platform.OS === 'web' && role !== undefined && choices.has(role);

  return (
    <AnimatedPressable
      {...rest}
      {...(needsSpace && { onKeyDown: pressWithSpace })}
      hitSlop={slop}
      onPressIn={(event) => {
        glideTo(opacity, 0.6, 80).start();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        glideTo(opacity, 1, 180).start();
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
