import { createElement } from 'react';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Close } from '../../shared/navigation/live_pages';
import type { PageRoute } from '../../shared/navigation/page_route';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { useIsSlow } from '../ui_library/progress/use_is_slow';
import { FailedPage } from './failed_page';
import { useLazyComponent } from './use_lazy_component';

/** Renders a page. Loads the page's code first, unless it is already loaded. */
export function PageLoader({
  route,
  props,
  close,
}: {
  route: PageRoute<object>;
  props: object;
  close: Close;
}) {
  const { view: Page, hasFailed, retry } = useLazyComponent(route);
  if (Page) return createElement(Page as ComponentType<object>, { ...props, close } as object);
  return hasFailed ? <FailedPage onRetry={retry} /> : <DelayedSpinner />;
}

const DelayedSpinner = () => (
  <View style={styles.waiting}>{useIsSlow(true) && <FetchingIndicator />}</View>
);

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: 'white' } });
