import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ComponentRef, RefObject } from 'react';
import { View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useReducedMotion } from '../motion/motion';
import { snackBarPosition } from './snack_bar_position';

const nearEnd = 48;

/**
 * Adds space below a page's content while a snack bar covers the end of the page, so that the customer can scroll all
 * content into view. A page that is already at its end scrolls to the new end automatically, and back after the snack
 * bar has closed.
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
  /** The scroll position and the content's height before the page moved up for a snack bar. */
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
            // True if the page is still scrolled to its end, and its content still has the same height. Otherwise,
            // don't scroll back.
            const isAsBefore = endTop <= bottom + 1 && length === formerLength;
            if (isAsBefore) view.scrollTo({ y: offset, animated: !isReduced });
            return;
          }
          // False if a sheet or another page is on top of this page. This page then needs no extra space for the snack
          // bar.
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
