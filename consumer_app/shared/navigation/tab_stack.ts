import type { NavigationState } from '@react-navigation/native';

/** Where a stack belongs. Its state is absent until the stack is made. */
export interface StackLocation {
  readonly state?: NavigationState;
}

/** Nothing while there are no tabs. */
export function findTabsState(
  tab: string,
  state: NavigationState | undefined,
): NavigationState | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === tab ? state : findTabsState(tab, route.state as typeof state);
    if (found) return found;
  }
  return undefined;
}

/** Nothing while there are no tabs. */
export function findTabStack(
  state: NavigationState | undefined,
  tab: string,
): StackLocation | undefined {
  const route = findTabsState(tab, state)?.routes.find(({ name }) => name === tab);
  return route && { state: route.state as NavigationState | undefined };
}
