import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ComponentRef, RefObject } from 'react';
import { View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useReducedMotion } from '../motion/motion';
import { snackBarPosition } from './snack_bar_position';

const nearEnd = 48;

/**
 * The end of a page that scrolls. It grows by what a message covers, so that everything can be scrolled out
 * from below it. A page that stands at its end moves up by itself, and comes back afterwards.
 */
export function SnackBarSpacer({
  scrollView,
}: {
  scrollView: RefObject<ComponentRef<typeof ScrollView> | null>;
}) {
  const messageTop = useSyncExternalStore(
    snackBarPosition.follow,
    snackBarPosition.top,
    snackBarPosition.top,
  );
  const navigation = useContext(NavigationContext);
  const room = useRef<ComponentRef<typeof View>>(null);
  const [covered, setCovered] = useState(0);
  const height = messageTop === undefined ? 0 : covered;
  const staysAtEnd = useRef(false);
  /** Where the page stood before it moved up. */
  const before = useRef<{ offset: number; length: number }>(undefined);
  const isReduced = useReducedMotion();

  useEffect(() => {
    const view = scrollView.current;
    const { current: end } = room;
    if (!view || !end || (messageTop === undefined && !before.current)) return;
    view.measureInWindow((_x, viewTop, _width, viewHeight) => {
      const bottom = viewTop + viewHeight;
      end.measure((_left, length) => {
        end.measureInWindow((_endLeft, endTop) => {
          if (messageTop === undefined) {
            const { offset, length: formerLength } = before.current ?? {};
            before.current = undefined;
            // Whoever has scrolled on meanwhile stays there, as does a page that has shown something new.
            const isAsBefore = endTop <= bottom + 1 && length === formerLength;
            if (isAsBefore) view.scrollTo({ y: offset, animated: !isReduced });
            return;
          }
          // A message above a sheet leaves the page below it alone.
          const isInFront = navigation?.isFocused() !== false;
          staysAtEnd.current = endTop < bottom + nearEnd;
          setCovered(isInFront ? Math.max(0, bottom - messageTop) : 0);
          if (isInFront && staysAtEnd.current)
            before.current ??= { offset: length - (endTop - viewTop), length };
        });
      });
    });
  }, [isReduced, messageTop, navigation, scrollView]);

  const keepEnd = () => {
    if (height > 0 && staysAtEnd.current) scrollView.current?.scrollToEnd({ animated: !isReduced });
  };
  return <View ref={room} collapsable={false} onLayout={keepEnd} style={{ height }} />;
}
