import { createNavigationContainerRef } from '@react-navigation/native';
import type { NavigationState } from '@react-navigation/native';

export const navigationRef = createNavigationContainerRef();

interface StackPlace {
  /** Absent until the stack is made. */
  readonly state?: NavigationState;
}

/** Where the stack of the whole app, or of one tab, belongs; nothing while there are no tabs. */
export function stackPlace(tab: string | undefined): StackPlace | undefined {
  if (!navigationRef.isReady()) return undefined;
  const root = navigationRef.getRootState();
  return tab === undefined ? { state: root } : tabPlace(root, tab);
}

function tabPlace(state: NavigationState | undefined, tab: string): StackPlace | undefined {
  for (const route of state?.routes ?? []) {
    const nested = route.state as NavigationState | undefined;
    const found = route.name === tab ? { state: nested } : tabPlace(nested, tab);
    if (found) return found;
  }
  return undefined;
}
