import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ComponentRef, RefObject } from 'react';
import { View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useReducedMotion } from '../motion/motion';
import { snackBarPosition } from './snack_bar_position';

const nearEndDistance = 48;

/**
 * Adds space below a page's content while a snack bar covers the end of the page. If the customer has scrolled to the
 * end, the content moves up, and back down after the snack bar has closed.
 */
export function SnackBarSpacer({
  scrollView,
}: {
  scrollView: RefObject<ComponentRef<typeof ScrollView> | null>;
}) {
  const messageTop = useSyncExternalStore(
    snackBarPosition.subscribe,
    snackBarPosition.top,
    snackBarPosition.top,
  );
  const navigation = useContext(NavigationContext);
  const spacer = useRef<ComponentRef<typeof View>>(null);
  const [coveredHeight, setCoveredHeight] = useState(0);
  const height = messageTop === undefined ? 0 : coveredHeight;
  const staysAtEnd = useRef(false);
  /** The scroll position and the content's height before the page moved up for a snack bar. */
  const positionBefore = useRef<{ offset: number; contentHeight: number }>(undefined);
  const isMotionReduced = useReducedMotion();

  useEffect(() => {
    const view = scrollView.current;
    const { current: spacerView } = spacer;
    if (!view || !spacerView || (messageTop === undefined && !positionBefore.current)) return;
    view.measureInWindow((_x, viewTop, _width, viewHeight) => {
      const bottom = viewTop + viewHeight;
      spacerView.measure((_left, contentHeight) => {
        spacerView.measureInWindow((_endLeft, endTop) => {
          if (messageTop === undefined) {
            const { offset, contentHeight: previousContentHeight } = positionBefore.current ?? {};
            positionBefore.current = undefined;
            // Only scroll back if nothing has changed while the snack bar was open. The page is then still at its end,
            // and its content has the same height.
            const isUnchanged = endTop <= bottom + 1 && contentHeight === previousContentHeight;
            if (isUnchanged) view.scrollTo({ y: offset, animated: !isMotionReduced });
            return;
          }
          // False if a sheet or another page is on top of this page. This page then needs no extra space for the snack
          // bar.
          const isFocused = navigation?.isFocused() !== false;
          staysAtEnd.current = endTop < bottom + nearEndDistance;
          setCoveredHeight(isFocused ? Math.max(0, bottom - messageTop) : 0);
          if (isFocused && staysAtEnd.current)
            positionBefore.current ??= {
              offset: contentHeight - (endTop - viewTop),
              contentHeight,
            };
        });
      });
    });
  }, [isMotionReduced, messageTop, navigation, scrollView]);

  const scrollToNewEnd = () => {
    if (height > 0 && staysAtEnd.current)
      scrollView.current?.scrollToEnd({ animated: !isMotionReduced });
  };
  return <View ref={spacer} collapsable={false} onLayout={scrollToNewEnd} style={{ height }} />;
}
