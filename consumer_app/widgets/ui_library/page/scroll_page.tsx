import type { ComponentRef, ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { AnimatedAppBar, useAppBarScroll } from './animated_app_bar';
import { CustomRefreshIndicator } from './custom_refresh_indicator';
import { HiddenTitle } from '../text/hidden_title';
import { PageScrollView } from './page_scroll';

interface ScrollPageProps {
  title: string;
  /** Shows the title in a bar that collapses while the page scrolls. If false, only screen readers read the title. */
  hasBar?: boolean;
  /** Replaces the back button. */
  leading?: ReactNode;
  /** Shown at the right end of the bar. */
  actions?: ReactNode;
  /** Called when the customer pulls to refresh. The indicator spins until the promise settles. */
  onRefresh?: (() => Promise<unknown>) | undefined;
  /** False lets the content extend to both edges of the screen. */
  isPadded?: boolean;
  /** The result of `useAppBarScroll`. Pass it if other views need the scroll position. */
  scroll?: ReturnType<typeof useAppBarScroll>;
  /** Gives the caller access to the scroll view, to scroll it automatically. */
  scrollView?: RefObject<ComponentRef<typeof ScrollView> | null>;
  /** Fixed at the bottom of the screen, below the scrolling content. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of most pages: a title that collapses, and scrolling content below it. */
export function ScrollPage(props: ScrollPageProps) {
  const { title, hasBar = true, leading, actions, onRefresh, isPadded = true } = props;
  const { scrollView, footer, children } = props;
  const ownScroll = useAppBarScroll();
  const scroll = props.scroll ?? ownScroll;
  const { top, bottom } = useSafeAreaInsets();
  const padding = useHorizontalPagePadding();
  const barHeight = scroll.props.contentContainerStyle.paddingTop;

  const content = (
    <PageScrollView
      {...scroll.props}
      ref={scrollView}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{
        paddingTop: (hasBar ? barHeight : top + 24) + 16,
        paddingBottom: bottom + 16,
        paddingHorizontal: isPadded ? padding : 0,
      }}
    >
      {children}
    </PageScrollView>
  );
  return (
    <View style={styles.page}>
      {hasBar ? (
        <AnimatedAppBar scroll={scroll} title={title} leading={leading} actions={actions} />
      ) : (
        <HiddenTitle>{title}</HiddenTitle>
      )}
      {onRefresh ? (
        <CustomRefreshIndicator onRefresh={onRefresh}>{content}</CustomRefreshIndicator>
      ) : (
        content
      )}
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
