import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../../blocs/events/bloc_bottom_navigation_event';
import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { reportError } from '../../shared/error_reporter';
import { appPages } from '../../shared/navigation/app_pages';
import type { LinkedPages } from '../../shared/navigation/linked_pages';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageRoute, RouteArguments } from '../../shared/navigation/page_route';

type ArgumentsOf<Route> = Route extends PageRoute<infer P> ? RouteArguments<P> : never;

/** Opens a page on top of the tabs, as links do. */
export function openAboveTabs<Name extends keyof LinkedPages>(
  name: Name,
  props: ArgumentsOf<LinkedPages[Name]>,
): void {
  appPages()
    .loadLinked()
    .then((pages) => rootNavigator.push(pages[name] as unknown as PageRoute<object>, props))
    .catch(reportError);
}

export const selectTab = (path: string, tabArguments?: TabArguments): void =>
  BottomNavigationBloc.instance().emitEvent(
    new BottomNavigationEventNavigate([path], tabArguments),
  );

/**
 * Selects a tab, and closes the pages on top of the tabs. If `navigator` is set, closes all but the first page of that
 * navigator instead.
 */
export function goToTab(
  path: string,
  tabArguments?: TabArguments,
  navigator = rootNavigator,
): void {
  navigator.popToFirst();
  selectTab(path, tabArguments);
}
