import { useEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { PullArea } from '../../sheet/pull_area';
import type { PullHandlers } from '../../sheet/pull_handlers';
import { animateTo, useReducedMotion } from '../motion/motion';
import { RefreshArc } from '../progress/refresh_arc';
import { RefreshMode, RefreshPull } from '../progress/refresh_pull';
import type { RefreshMotion } from '../progress/refresh_pull';

const play = (animation: Animated.CompositeAnimation) =>
  new Promise<void>((resolve) => animation.start(() => resolve()));

function createMotion(
  position: Animated.Value,
  scale: Animated.Value,
  isMotionReduced: boolean,
): RefreshMotion {
  const time = (duration: number) => (isMotionReduced ? 0 : duration);
  return {
    setPosition(value) {
      position.setValue(value);
      scale.setValue(1);
    },
    slideTo: (value, duration) => play(animateTo(position, value, time(duration))),
    shrink: (duration) => play(animateTo(scale, 0, time(duration))),
  };
}

/** Adds pull to refresh to the scroll view inside it. */
export function CustomRefreshIndicator({
  onRefresh,
  displacement = 40,
  showIndicator = true,
  children,
}: {
  /** Called when the customer pulls to refresh. The indicator spins until the returned promise settles. */
  onRefresh: () => unknown;
  displacement?: number;
  /** False hides the indicator. Pulling still refreshes the page. */
  showIndicator?: boolean;
  /** A `PageScrollView`, or a list that uses it as its scroll component. */
  children: ReactNode;
}) {
  const [mode, setMode] = useState<RefreshMode>();
  const [position] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(1));
  const height = useRef(1);
  const isMotionReduced = useReducedMotion();
  const pull = useMemo(
    () => new RefreshPull(createMotion(position, scale, isMotionReduced), setMode),
    [position, scale, isMotionReduced],
  );
  useEffect(() => () => pull.stop(), [pull]);

  const handlers: PullHandlers = {
    onPullStart: () => pull.start(),
    onPull: (distance) => pull.pull(distance, height.current),
    onPullEnd: () => pull.release(onRefresh),
    onPullCancel: () => pull.cancel(),
  };
  return (
    <View
      style={styles.page}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      <PullArea handlers={handlers} style={styles.page}>
        {children}
      </PullArea>
      {mode && showIndicator && (
        <RefreshArc
          position={position}
          scale={scale}
          displacement={displacement}
          isSpinning={mode === RefreshMode.refresh || mode === RefreshMode.done}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
