import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../../blocs/events/bloc_bottom_navigation_event';
import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { appPages } from '../../shared/navigation/app_pages';
import type { LinkedPages } from '../../shared/navigation/linked_pages';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageRoute, RouteArguments } from '../../shared/navigation/page_route';

export const linkedPages = (): LinkedPages => appPages().linked;

/** Above the tabs, where links open their pages. */
export const openPage = <P extends object>(route: PageRoute<P>, props: RouteArguments<P>): void =>
  void rootNavigator.push(route, props);

export const selectTab = (path: string, tabArguments?: TabArguments): void =>
  BottomNavigationBloc.instance().emitEvent(
    new BottomNavigationEventNavigate([path], tabArguments),
  );
