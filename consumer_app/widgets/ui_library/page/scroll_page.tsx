import type { ComponentRef, ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { AnimatedAppBar, useAppBarScroll } from './animated_app_bar';
import { CustomRefreshIndicator } from './custom_refresh_indicator';
import { HiddenTitle } from '../text/hidden_title';
import { PageScrollView } from './page_scroll';

interface ScrollPageProps {
  title: string;
  /** Shows the title in a bar that collapses while the page scrolls. Without it, only screen readers tell it. */
  hasBar?: boolean;
  /** Takes the place of the back button. */
  leading?: ReactNode;
  /** At the right end of the bar. */
  actions?: ReactNode;
  /** Pulling the page down runs it, and spins until its promise has settled. */
  onRefresh?: (() => Promise<unknown>) | undefined;
  /** False when the content reaches both sides of the screen. */
  isPadded?: boolean;
  /** For views that move along with the page: what `useAppBarScroll` gave. */
  scroll?: ReturnType<typeof useAppBarScroll>;
  /** For who scrolls the page on the customer's behalf. */
  scrollView?: RefObject<ComponentRef<typeof ScrollView> | null>;
  /** Stays above the scrolling content, at the bottom of the screen. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of most pages: a title that collapses, and content that scrolls below it. */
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
