import { useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../shared/app_colors';
import { useSnackBarInset } from '../ui_library/messages/snack_bar_inset';
import { useIsScrolledPast } from './use_is_scrolled_past';

/** A copy of the page's footer that stays at the bottom of the screen. Appears once the page is scrolled far enough. */
export function AnimatedFooter({
  offset,
  measureDistance,
  children,
}: {
  offset: Animated.Value;
  /**
   * Returns how far the page has to be scrolled for the footer to appear, or `Infinity` until the page was laid out.
   * The first finite result is cached.
   */
  measureDistance: () => number;
  children: ReactNode;
}) {
  const distance = useRef(Infinity);
  const isShown = useIsScrolledPast(offset, () => {
    if (distance.current === Infinity) distance.current = measureDistance();
    return distance.current;
  });
  return isShown && <Bar>{children}</Bar>;
}

function Bar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View onLayout={useSnackBarInset()} style={[styles.bar, { paddingBottom: bottom + 8 }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 8, backgroundColor: 'white', boxShadow: `0px -1px 4px ${argb(0x33000000)}` },
});
