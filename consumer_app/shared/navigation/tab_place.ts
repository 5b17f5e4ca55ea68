import type { NavigationState } from '@react-navigation/native';

/** Where a stack belongs. Its state is absent until the stack is made. */
export interface StackPlace {
  readonly state?: NavigationState;
}

/** Nothing while there are no tabs. */
export function tabsWith(
  tab: string,
  state: NavigationState | undefined,
): NavigationState | undefined {
  for (const route of state?.routes ?? []) {
    const found = route.name === tab ? state : tabsWith(tab, route.state as typeof state);
    if (found) return found;
  }
  return undefined;
}

/** Nothing while there are no tabs. */
export function tabPlace(state: NavigationState | undefined, tab: string): StackPlace | undefined {
  const route = tabsWith(tab, state)?.routes.find(({ name }) => name === tab);
  return route && { state: route.state as NavigationState | undefined };
}
