import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { AnimatedAppBar, useAppBarScroll } from './animated_app_bar';
import { CustomRefreshIndicator } from './custom_refresh_indicator';
import { LoadableList } from './loadable_list';
import type { LoadableListProps } from './loadable_list';

interface ListPageProps<T> extends Omit<
  LoadableListProps<T>,
  'contentContainerStyle' | 'onScroll' | 'style'
> {
  title: string;
  /** At the right end of the bar. */
  actions?: ReactNode;
  /** Pulling the page down runs it, and spins until its promise has settled. */
  onRefresh?: () => Promise<unknown>;
  /** Stays above the list, at the bottom of the screen. */
  footer?: ReactNode;
}

/** The frame of a page that is one long list: a title that collapses, and rows that load on. */
export function ListPage<T>({ title, actions, onRefresh, footer, ...list }: ListPageProps<T>) {
  const scroll = useAppBarScroll();
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  const content = (
    <LoadableList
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
