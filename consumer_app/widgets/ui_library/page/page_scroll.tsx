import { useImperativeHandle, useMemo, useRef } from 'react';
import type { ComponentProps, ComponentRef } from 'react';
import { Animated, Platform } from 'react-native';
import type { ScrollView, ViewStyle } from 'react-native';
import { PullScrollView } from '../../sheet/pull_area';
import { SnackBarSpacer } from '../messages/snack_bar_spacer';
import { hasNativeDriver } from '../motion/motion';
import { ScrolledContent } from './scrolled_content';

/** The scroll position of a page, for views that move with the page without being rendered again. */
export interface PageScroll {
  readonly offset: Animated.Value;
  /** Spread into the page's `PageScrollView`, or into an animated list. */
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
 * A style for scroll views in browsers. When the Tab key focuses a control, the browser may leave the control at the
 * top edge. This padding keeps it below the page's bars.
 */
export const scrollPaddingForBars =
  Platform.OS === 'web' ? ({ scrollPaddingTop: 104 } as ViewStyle) : undefined;

function ScrollViewWithSpacer({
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

/** The scroll view of a page. To add pull to refresh to a list, pass it as the list's `renderScrollComponent`. */
export const PageScrollView = Animated.createAnimatedComponent(ScrollViewWithSpacer);
