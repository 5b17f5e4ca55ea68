import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../shared/app_colors';
import { visiblePage } from '../../shared/navigation/live_pages';
import { onTopRouteChange } from '../../shared/navigation/on_top_route_change';
import { ErrorBoundary } from '../ui_library/messages/error_boundary';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { topBars } from './top_bars';
import type { TopBar } from './top_bars';

const slideTime = 200;
const swipeDistance = 20;
const swipeSpeed = 0.3;

const easeOut = (time: number) => Math.sqrt(1 - (1 - time) ** 2);

const readEntries = () => topBars.entries;

/**
 * Shows the bars of `TopSheet` at the top of the screen. Render it beside the navigator, so that the bars stay visible
 * when a sheet or dialog closes. They disappear when the page changes.
 */
export function TopSheetHost() {
  const entries = useSyncExternalStore(topBars.subscribe, readEntries, readEntries);
  useEffect(dismissOnPageChange, []);
  return (
    <View aria-live="polite" style={styles.host}>
      {entries.map(({ key, bar, isShown }) => (
        <TopSheetBar key={key} bar={bar} isShown={isShown} />
      ))}
    </View>
  );
}

const dismissOnPageChange = () => onTopRouteChange(() => topBars.dismissAll(), visiblePage);

function TopSheetBar({ bar, isShown }: { bar: TopBar; isShown: boolean }) {
  const { top } = useSafeAreaInsets();
  const isMotionReduced = useReducedMotion();
  const [slideProgress] = useState(() => new Animated.Value(0));
  const [drag] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState<number>();
  const isMeasured = height !== undefined;

  useEffect(() => {
    if (!isMeasured) return;
    const duration = isMotionReduced ? 0 : slideTime;
    animateTo(slideProgress, isShown ? 1 : 0, duration, easeOut).start(({ finished }) => {
      if (finished && !isShown) topBars.remove(bar);
    });
    if (isShown) animateTo(drag, 0, duration).start();
  }, [bar, slideProgress, drag, isShown, isMeasured, isMotionReduced]);

  useVoiceOver(bar.announcement);

  const swipe = useSwipeUp(drag, bar.dismiss);
  const hiddenOffset = -(height ?? 1000);
  const translateY = Animated.add(
    slideProgress.interpolate({ inputRange: [0, 1], outputRange: [hiddenOffset, 0] }),
    drag,
  );
  return (
    <Animated.View
      {...swipe}
      onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
      style={[styles.bar, { paddingTop: top + 16, transform: [{ translateY }] }]}
    >
      <ErrorBoundary fallback={() => null}>{bar.content}</ErrorBoundary>
    </Animated.View>
  );
}

/** Moves the bar up with the swipe, and dismisses it if it was released far or fast enough. */
function useSwipeUp(drag: Animated.Value, onSwipedAway: () => void) {
  return useMemo(() => {
    const slideBack = () => animateTo(drag, 0, slideTime).start();
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy < -4 && -dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => drag.setValue(Math.min(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) =>
        dy < -swipeDistance || vy < -swipeSpeed ? onSwipedAway() : slideBack(),
      onPanResponderTerminate: slideBack,
    }).panHandlers;
  }, [drag, onSwipedAway]);
}

const noBrowserScroll = Platform.OS === 'web' && ({ touchAction: 'none' } as object);

const styles = StyleSheet.create({
  host: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    padding: 16,
    backgroundColor: 'white',
    boxShadow: `0px 3px 1.5px ${argb(0x26000000)}`,
    ...noBrowserScroll,
  },
});
