import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { goToTab } from '../../services/links/open_page';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useNavigator } from './page_context';

/** Leaves the pages above the view's tab, or its own, for one of the tabs. */
export function useGoToTab(): (path: string, tabArguments?: TabArguments) => void {
  const navigator = useNavigator();
  return (path, tabArguments) => goToTab(path, tabArguments, navigator);
}

/** What the customer has subscribed to stands on one of the tabs. */
export const goToSubscriptions = (navigator = rootNavigator): void =>
  goToTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' }, navigator);

/** The same from wherever the view stands. */
export function useGoToSubscriptions(): () => void {
  const navigator = useNavigator();
  return () => goToSubscriptions(navigator);
}
