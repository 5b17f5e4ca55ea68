import type { NavigationState } from '@react-navigation/native';

/** The stack of pages of the whole app, or of one tab. `state` is missing until the stack is mounted. */
export interface StackLocation {
  readonly state?: NavigationState;
}

/** Returns the state of the navigator that contains the five tabs, or `undefined` while no tabs are mounted. */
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

/** Returns the tab's stack, or `undefined` while no tabs are mounted. */
export function findTabStack(
  state: NavigationState | undefined,
  tab: string,
): StackLocation | undefined {
  const route = findTabsState(tab, state)?.routes.find(({ name }) => name === tab);
  return route && { state: route.state as NavigationState | undefined };
}
