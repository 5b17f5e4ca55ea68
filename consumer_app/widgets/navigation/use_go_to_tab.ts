import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { goToTab } from '../../services/links/open_page';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useNavigator } from './page_context';

/** Returns a function that opens a tab, and closes all pages above the first one in this view's stack. */
export function useGoToTab(): (path: string, tabArguments?: TabArguments) => void {
  const navigator = useNavigator();
  return (path, tabArguments) => goToTab(path, tabArguments, navigator);
}

/** Opens the customer's subscriptions, which are on the profile tab. */
export const goToSubscriptions = (navigator = rootNavigator): void =>
  goToTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' }, navigator);

/** Returns a function that opens the subscriptions, and closes all pages above the first one in this view's stack. */
export function useGoToSubscriptions(): () => void {
  const navigator = useNavigator();
  return () => goToSubscriptions(navigator);
}
