import { useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { PullArea } from '../sheet/pull_area';
import type { PullHandlers } from '../sheet/pull_handlers';
import { glideTo, useReducedMotion } from './motion';
import { RefreshArc } from './refresh_arc';
import { RefreshMode, RefreshPull } from './refresh_pull';

const play = (animation: Animated.CompositeAnimation) =>
  new Promise<void>((resolve) => animation.start(() => resolve()));

/** Pulling the scroll view inside it down from its top refreshes the page. */
export function CustomRefreshIndicator({
  onRefresh,
  showIndicator = true,
  displacement = 40,
  children,
}: {
  /** The indicator spins until the returned promise has settled. */
  onRefresh: () => unknown;
  showIndicator?: boolean;
  displacement?: number;
  /** A `PageScrollView`, or a list that scrolls in one. */
  children: ReactNode;
}) {
  const [mode, setMode] = useState<RefreshMode>();
  const isReduced = useReducedMotion();
  const latest = useRef({ onRefresh, isReduced, height: 1 });
  useEffect(() => {
    Object.assign(latest.current, { onRefresh, isReduced });
  });

  const [{ position, scale, pull }] = useState(() => {
    const position = new Animated.Value(0);
    const scale = new Animated.Value(1);
    const time = (duration: number) => (latest.current.isReduced ? 0 : duration);
    const motion = {
      place(value: number) {
        position.setValue(value);
        scale.setValue(1);
      },
      glide: (value: number, duration: number) => play(glideTo(position, value, time(duration))),
      shrink: (duration: number) => play(glideTo(scale, 0, time(duration))),
    };
    return {
      position,
      scale,
      pull: new RefreshPull(motion, () => latest.current.onRefresh(), setMode),
    };
  });
  useEffect(() => () => pull.stop(), [pull]);

  const handlers: PullHandlers = {
    onPullStart: () => pull.start(),
    onPull: (distance) => pull.pull(distance, latest.current.height),
    onPullEnd: () => pull.release(),
    onPullCancel: () => pull.cancel(),
  };
  return (
    <View
      style={styles.page}
      onLayout={(event) => (latest.current.height = event.nativeEvent.layout.height)}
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
