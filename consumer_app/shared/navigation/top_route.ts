import { findFocusedRoute } from '@react-navigation/native';
import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './page_navigator';

const routeInFront = (state: NavigationState | undefined): unknown =>
  state && findFocusedRoute(state)?.key;

/**
 * Tells whenever something else comes to the front: a page, a sheet or a dialog, or only what `find` looks for.
 * Navigation also reports what changes behind it, such as a tab that is made before it is needed.
 */
export function onTopRouteChange(listener: () => void, find = routeInFront): () => void {
  const findFront = () => find(navigationRef.isReady() ? navigationRef.getRootState() : undefined);
  let front = findFront();
  return navigationRef.addListener('state', () => {
    const former = front;
    front = findFront();
    if (front !== former) listener();
  });
}
