import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GestureResponderEvent } from 'react-native';
import { navigationRef } from '../../shared/navigation/page_navigator';
import { tappingTime } from '../ui_library/buttons/second_tap_guard';

interface Tap {
  readonly x: number;
  readonly y: number;
  readonly time: number;
}

let latest: Tap | undefined;

/** For what stays below the finger while the page changes, as the tabs do: their second tap counts, too. */
export const letNextTapThrough = (): void => void (latest = undefined);

/**
 * When a tap closes a dialog or opens a page, something else comes to lie below the finger. The second of two quick
 * taps ends here, before it presses that. Everywhere else the page reacts at once.
 */
export function SecondTapCatcher({ children }: { children: ReactNode }) {
  const [first, setFirst] = useState<Tap>();
  const catches = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    const tap = { x, y, time: Date.now() };
    if (first && isSecond(tap, first)) return true;
    latest = tap;
    return false;
  };
  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        if (latest && Date.now() - latest.time < tappingTime) setFirst(latest);
      }),
    [],
  );
  useEffect(() => {
    if (!first) return undefined;
    const timer = setTimeout(() => setFirst(undefined), tappingTime);
    return () => clearTimeout(timer);
  }, [first]);
  return (
    <View onStartShouldSetResponderCapture={catches} style={styles.app}>
      {children}
      {/* Some controls belong to the system, which asks nobody. */}
      {first && (
        <View
          aria-hidden
          {...keepingFocus}
          style={[styles.finger, { left: first.x - reach, top: first.y - reach }]}
        />
      )}
    </View>
  );
}

const isSecond = (tap: Tap, first: Tap): boolean =>
  tap.time - first.time < tappingTime &&
  Math.max(Math.abs(tap.x - first.x), Math.abs(tap.y - first.y)) < reach;

/** Fingers hit the same place twice only roughly. */
const reach = 24;

// In a browser, a click on nothing would take the focus away.
const keepingFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

const styles = StyleSheet.create({
  app: { flex: 1 },
  finger: { position: 'absolute', width: 2 * reach, height: 2 * reach },
});
