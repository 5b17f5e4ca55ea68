import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ComponentRef, RefObject } from 'react';
import { View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useReducedMotion } from '../motion/motion';
import { snackBarPlace } from './snack_bar_place';

const nearEnd = 48;

/**
 * The end of a page that scrolls. It grows by what a message covers, so that everything can be scrolled out
 * from below it. A page that stands at its end moves up by itself.
 */
export function MessageRoom({
  scrollView,
}: {
  scrollView: RefObject<ComponentRef<typeof ScrollView> | null>;
}) {
  const messageTop = useSyncExternalStore(
    snackBarPlace.follow,
    snackBarPlace.top,
    snackBarPlace.top,
  );
  const navigation = useContext(NavigationContext);
  const room = useRef<ComponentRef<typeof View>>(null);
  const [covered, setCovered] = useState(0);
  const height = messageTop === undefined ? 0 : covered;
  const staysAtEnd = useRef(false);
  const isReduced = useReducedMotion();

  useEffect(() => {
    if (messageTop === undefined) return;
    scrollView.current?.measureInWindow((_x, viewTop, _width, viewHeight) => {
      const bottom = viewTop + viewHeight;
      room.current?.measureInWindow((_roomX, end) => {
        staysAtEnd.current = end < bottom + nearEnd;
        // A message above a sheet leaves the page below it alone.
        const isInFront = navigation?.isFocused() !== false;
        setCovered(isInFront ? Math.max(0, bottom - messageTop) : 0);
      });
    });
  }, [messageTop, navigation, scrollView]);

  const keepEnd = () => {
    if (height > 0 && staysAtEnd.current) scrollView.current?.scrollToEnd({ animated: !isReduced });
  };
  return <View ref={room} collapsable={false} onLayout={keepEnd} style={{ height }} />;
}
