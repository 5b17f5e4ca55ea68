import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GestureResponderEvent } from 'react-native';
import { Listeners } from '../../shared/listeners';
import { onTopRouteChange } from '../../shared/navigation/top_route';
import { doubleTapWindow } from '../../shared/double_taps';
import { isWithinLast } from '../../shared/is_within_last';

interface Place {
  readonly x: number;
  readonly y: number;
}

interface Tap extends Place {
  readonly time: number;
  /** Until the finger has left the screen, whatever changes there is not its doing. */
  isOver: boolean;
}

let latestTap: Tap | undefined;
const moves = new Listeners<void>();

/** For what stays below the finger while the page changes, as the tabs do: their second tap counts, too. */
export const allowNextTap = (): void => void (latestTap = undefined);

/**
 * For what comes to lie below the finger while no page opens, such as the next step of a sheet, or only once the shop
 * has answered. It counts as new again whenever `what` changes.
 */
export const useDoubleTapGuard = (what?: unknown): void =>
  useLayoutEffect(() => moves.notify(), [what]);

/** For a list whose rows can go: then another one comes to lie below the finger. */
export function useRowRemovalGuard<T>(
  rows: readonly T[] | undefined,
  keyOf: (row: T, index: number) => string,
): void {
  const page = useContext(NavigationContext);
  const former = useRef<string[]>([]);
  useLayoutEffect(() => {
    if (!rows) return;
    const keys = rows.map(keyOf);
    const present = new Set(keys);
    const hasOneGone = former.current.some((key) => !present.has(key));
    // The same list can stand on a page that is covered.
    if (hasOneGone && page?.isFocused() !== false) moves.notify();
    former.current = keys;
  }, [keyOf, page, rows]);
}

/**
 * When a tap closes a dialog or opens a page, something else comes to lie below the finger. The second of two quick
 * taps ends here, before it presses that. Everywhere else the page reacts at once.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState<Place>();
  // A slow phone hands over the second tap before it renders again.
  const covered = useRef<Place>(undefined);
  const catches = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    const isCaught = covered.current !== undefined && isNear(covered.current, { x, y });
    if (!isCaught) latestTap = { x, y, time: Date.now(), isOver: false };
    return isCaught;
  };
  const release = () => {
    if (latestTap) latestTap.isOver = true;
  };
  useEffect(() => {
    const cover = ({ x, y, isOver }: Tap) => {
      if (!isOver) return;
      covered.current = { x, y };
      setShown(covered.current);
    };
    const stops = [
      onTopRouteChange(() => {
        if (latestTap && isWithinLast(doubleTapWindow, latestTap.time)) cover(latestTap);
      }),
      // These come once the shop has answered, however long that takes.
      moves.add(() => latestTap && cover(latestTap)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(() => {
      covered.current = undefined;
      setShown(undefined);
    }, doubleTapWindow);
    return () => clearTimeout(timer);
  }, [shown]);
  return (
    <View
      onStartShouldSetResponderCapture={catches}
      // Phones tell of the finger, browsers also of the mouse.
      onTouchEndCapture={release}
      onPointerUp={release}
      style={styles.app}
    >
      {children}
      {/* Some controls belong to the system, which asks nobody. */}
      {shown && (
        <View
          aria-hidden
          {...keepingFocus}
          style={[styles.finger, { left: shown.x - reach, top: shown.y - reach }]}
        />
      )}
    </View>
  );
}

const isNear = (one: Place, other: Place): boolean =>
  Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y)) < reach;

/** Fingers hit the same place twice only roughly. */
const reach = 24;

// In a browser, a click on nothing would take the focus away.
const keepingFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

const styles = StyleSheet.create({
  app: { flex: 1 },
  finger: { position: 'absolute', width: 2 * reach, height: 2 * reach },
});
