import { useImperativeHandle, useMemo, useRef } from 'react';
import type { ComponentProps, ComponentRef } from 'react';
import { Animated, Platform } from 'react-native';
import type { ScrollView, ViewStyle } from 'react-native';
import { PullScrollView } from '../../sheet/pull_area';
import { SnackBarSpacer } from '../messages/snack_bar_spacer';
import { hasNativeDriver } from '../motion/motion';
import { ScrolledContent } from './scrolled_content';

/** How far a page is scrolled, for views that move with it without being rendered again. */
export interface PageScroll {
  readonly offset: Animated.Value;
  /** For the page's `PageScrollView`, or for an animated list. */
  readonly props: {
    readonly onScroll: ReturnType<typeof Animated.event>;
    readonly scrollEventThrottle: number;
  };
}

export function usePageScroll(): PageScroll {
  return useMemo(() => {
    const offset = new Animated.Value(0);
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: hasNativeDriver,
    });
    return { offset, props: { onScroll, scrollEventThrottle: 1 } };
  }, []);
}

/**
 * Bars lie above what scrolls, and some come back on the way up. A browser that scrolls to whatever the Tab key
 * has reached would leave it behind them.
 */
export const scrollPaddingForBars =
  Platform.OS === 'web' ? ({ scrollPaddingTop: 104 } as ViewStyle) : undefined;

function ScrollViewWithRoom({
  ref,
  style,
  children,
  ...rest
}: ComponentProps<typeof PullScrollView>) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(ref, () => view.current!);
  return (
    <ScrolledContent value>
      <PullScrollView
        ref={view}
        automaticallyAdjustKeyboardInsets
        style={[scrollPaddingForBars, style]}
        {...rest}
      >
        {children}
        <SnackBarSpacer scrollView={view} />
      </PullScrollView>
    </ScrolledContent>
  );
}

/** Lists take it as their `renderScrollComponent`, so that they can be pulled to refresh. */
export const PageScrollView = Animated.createAnimatedComponent(ScrollViewWithRoom);
