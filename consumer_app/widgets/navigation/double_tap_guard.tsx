import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GestureResponderEvent } from 'react-native';
import { Listeners } from '../../shared/listeners';
import { onTopRouteChange } from '../../shared/navigation/on_top_route_change';
import { doubleTapWindow } from '../../shared/double_taps';
import { isWithinLast } from '../../shared/is_within_last';

interface Point {
  readonly x: number;
  readonly y: number;
}

interface Tap extends Point {
  readonly time: number;
  /** True once the touch has ended: only then can the tap have opened a page. */
  isOver: boolean;
}

let latestTap: Tap | undefined;
const contentChanges = new Listeners<void>();

/**
 * Accepts the next tap, even if it is the second of a double tap. Call this from buttons that stay in place while the
 * page changes, such as those of the tabs.
 */
export const allowNextTap = (): void => void (latestTap = undefined);

/**
 * Ignores the second tap of a double tap if the first one has replaced the content at its position. Call this in the
 * new view, such as the next step of a sheet. If the view stays and only its content changes, pass a value that changes
 * with it.
 */
export const useDoubleTapGuard = (content?: unknown): void =>
  useLayoutEffect(() => contentChanges.notify(), [content]);

/**
 * Ignores the second tap of a double tap if the first one has removed a row from a list. The next row is then at the
 * same position.
 */
export function useRowRemovalGuard<T>(
  rows: readonly T[] | undefined,
  keyOf: (row: T, index: number) => string,
): void {
  const navigation = useContext(NavigationContext);
  const previous = useRef<string[]>([]);
  useLayoutEffect(() => {
    if (!rows) return;
    const keys = rows.map(keyOf);
    const present = new Set(keys);
    const wasRowRemoved = previous.current.some((key) => !present.has(key));
    // Block the second tap only if the list is on the top page. On a covered page, a removed row doesn't change what
    // the tap would press.
    if (wasRowRemoved && navigation?.isFocused() !== false) contentChanges.notify();
    previous.current = keys;
  }, [keyOf, navigation, rows]);
}

/**
 * Ignores the second tap of a double tap if the first one has opened or closed a page, sheet or dialog. The second tap
 * would press whatever has appeared at its position. Taps at other positions still work.
 */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const [blockerPosition, setBlockerPosition] = useState<Point>();
  // The position on the screen where taps are ignored. A ref, because a slow phone can deliver the second tap before
  // the next render.
  const blockedPoint = useRef<Point>(undefined);
  const blocksTap = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    const isBlocked = blockedPoint.current !== undefined && isNear(blockedPoint.current, { x, y });
    if (!isBlocked) latestTap = { x, y, time: Date.now(), isOver: false };
    return isBlocked;
  };
  const endTap = () => {
    if (latestTap) latestTap.isOver = true;
  };
  useEffect(() => {
    const blockTapsAt = ({ x, y, isOver }: Tap) => {
      if (!isOver) return;
      blockedPoint.current = { x, y };
      setBlockerPosition(blockedPoint.current);
    };
    const stops = [
      onTopRouteChange(() => {
        if (latestTap && isWithinLast(doubleTapWindow, latestTap.time)) blockTapsAt(latestTap);
      }),
      // New content has appeared on the same page: ignore taps at the position of the latest tap. That tap can be long
      // ago, if the content had to load first.
      contentChanges.add(() => latestTap && blockTapsAt(latestTap)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  useEffect(() => {
    if (!blockerPosition) return undefined;
    const timer = setTimeout(() => {
      blockedPoint.current = undefined;
      setBlockerPosition(undefined);
    }, doubleTapWindow);
    return () => clearTimeout(timer);
  }, [blockerPosition]);
  return (
    <View
      onStartShouldSetResponderCapture={blocksTap}
      // Browsers send no touch events for a mouse, so `onPointerUp` is needed, too.
      onTouchEndCapture={endTap}
      onPointerUp={endTap}
      style={styles.app}
    >
      {children}
      {/* An invisible view that blocks taps on native controls, which ignore `onStartShouldSetResponderCapture`. */}
      {blockerPosition && (
        <View
          aria-hidden
          {...keepFocusProps}
          style={[
            styles.blocker,
            { left: blockerPosition.x - maxTapDistance, top: blockerPosition.y - maxTapDistance },
          ]}
        />
      )}
    </View>
  );
}

const isNear = (one: Point, other: Point): boolean =>
  Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y)) < maxTapDistance;

/** The maximum distance between the two taps of a double tap, in points. */
const maxTapDistance = 24;

// Keeps the focus on the current field or button when the customer clicks the invisible view that blocks taps. Only
// browsers would move the focus.
const keepFocusProps = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

const styles = StyleSheet.create({
  app: { flex: 1 },
  blocker: { position: 'absolute', width: 2 * maxTapDistance, height: 2 * maxTapDistance },
});
