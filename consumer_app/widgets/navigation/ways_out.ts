import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { selectTab } from '../../services/links/open_page';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useNavigator } from './page_context';

/** Leaves the pages of a stack, as a rule those above the tabs, for one of the tabs. */
export function goToTab(
  path: string,
  tabArguments?: TabArguments,
  navigator = rootNavigator,
): void {
  navigator.popToFirst();
  selectTab(path, tabArguments);
}

/** The same from wherever the view stands. */
export function useWayOut(): (path: string, tabArguments?: TabArguments) => void {
  const navigator = useNavigator();
  return (path, tabArguments) => goToTab(path, tabArguments, navigator);
}

/** What the customer has subscribed to stands on one of the tabs. */
export const goToSubscriptions = (navigator = rootNavigator): void =>
  goToTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' }, navigator);

/** The same from wherever the view stands. */
export function useWayToSubscriptions(): () => void {
  const navigator = useNavigator();
  return () => goToSubscriptions(navigator);
}
