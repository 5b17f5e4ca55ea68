import type { NavigationState } from '@react-navigation/native';

/** Where a stack belongs. Its state is absent until the stack is made. */
export interface StackPlace {
  readonly state?: NavigationState;
}

/** Nothing while there are no tabs. */
export function tabPlace(state: NavigationState | undefined, tab: string): StackPlace | undefined {
  for (const route of state?.routes ?? []) {
    const nested = route.state as NavigationState | undefined;
    const found = route.name === tab ? { state: nested } : tabPlace(nested, tab);
    if (found) return found;
  }
  return undefined;
}
