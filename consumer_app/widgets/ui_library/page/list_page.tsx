import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { AnimatedAppBar, useAppBarScroll } from './animated_app_bar';
import { CustomRefreshIndicator } from './custom_refresh_indicator';
import { LoadableList } from './loadable_list';
import type { LoadableListProps } from './loadable_list';
import { PageScrollView } from './page_scroll';

interface ListPageProps<T> extends Omit<
  LoadableListProps<T>,
  'contentContainerStyle' | 'onScroll' | 'style'
> {
  title: string;
  /** A view at the right end of the bar. */
  actions?: ReactNode;
  /** Called when the customer pulls to refresh. The indicator spins until the promise settles. */
  onRefresh?: () => Promise<unknown>;
  /** A view fixed at the bottom of the screen, below the list. */
  footer?: ReactNode;
}

/** A page with one long list: a title that collapses, and rows that load while scrolling. */
export function ListPage<T>({ title, actions, onRefresh, footer, ...list }: ListPageProps<T>) {
  const scroll = useAppBarScroll();
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const content = (
    <LoadableList
      // Pull to refresh needs a `PageScrollView`, which reports whether the list is scrolled to its top.
      {...(onRefresh && { renderScrollComponent: PageScrollView })}
      {...list}
      {...scroll.props}
      contentContainerStyle={{
        ...scroll.props.contentContainerStyle,
        paddingHorizontal,
        paddingBottom: bottom + 16,
      }}
    />
  );
  return (
    <View style={styles.page}>
      <AnimatedAppBar scroll={scroll} title={title} actions={actions} />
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
