import { findFocusedRoute } from '@react-navigation/native';
import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './page_navigator';

const topRouteKey = (state: NavigationState | undefined): unknown =>
  state && findFocusedRoute(state)?.key;

/**
 * Calls the listener each time another page, sheet or dialog becomes the top one. Pass `select` to watch another value
 * of the navigation state instead.
 */
export function onTopRouteChange(listener: () => void, select = topRouteKey): () => void {
  const selectCurrent = () =>
    select(navigationRef.isReady() ? navigationRef.getRootState() : undefined);
  let current = selectCurrent();
  return navigationRef.addListener('state', () => {
    const previous = current;
    current = selectCurrent();
    if (current !== previous) listener();
  });
}
