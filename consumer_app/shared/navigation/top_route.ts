import { findFocusedRoute } from '@react-navigation/native';
import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './page_navigator';

const routeInFront = (state: NavigationState | undefined): unknown =>
  state && findFocusedRoute(state)?.key;

/**
 * Calls the listener each time another page, sheet or dialog becomes the top one. Pass `find` to watch another value of
 * the navigation state instead.
 */
export function onTopRouteChange(listener: () => void, find = routeInFront): () => void {
  const findFront = () => find(navigationRef.isReady() ? navigationRef.getRootState() : undefined);
  let front = findFront();
  return navigationRef.addListener('state', () => {
    const previous = front;
    front = findFront();
    if (front !== previous) listener();
  });
}
