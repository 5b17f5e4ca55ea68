import { createElement, useEffect, useState } from 'react';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Close } from '../../shared/navigation/live_pages';
import type { PageRoute } from '../../shared/navigation/page_route';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { FailedPage } from './failed_page';
import { useLateCode } from './use_late_code';

/** Most pages are there sooner, and an indicator would only flicker. */
const patience = 400;

/** Shows a page, after loading its code when this is its first time. */
export function PageLoader({
  route,
  props,
  close,
}: {
  route: PageRoute<object>;
  props: object;
  close: Close;
}) {
  const { view: Page, hasFailed, retry } = useLateCode(route);
  if (Page) return createElement(Page as ComponentType<object>, { ...props, close } as object);
  return hasFailed ? <FailedPage onRetry={retry} /> : <Waiting />;
}

function Waiting() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.waiting}>{isLong && <FetchingIndicator />}</View>;
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: 'white' } });
