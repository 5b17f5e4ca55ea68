import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { selectTab } from '../../services/links/open_page';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { useNavigator } from './page_context';

/** Leaves all pages of the stack for one of the tabs. */
export function useWayOut(): (path: string, tabArguments?: TabArguments) => void {
  const navigator = useNavigator();
  return (path, tabArguments) => {
    navigator.popToFirst();
    selectTab(path, tabArguments);
  };
}

/** Leaves the pages of a stack, as a rule those above the tabs, for what the customer has subscribed to. */
export function goToSubscriptions(navigator = rootNavigator): void {
  navigator.popToFirst();
  selectTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' });
}

/** The same from wherever the view stands. */
export function useWayToSubscriptions(): () => void {
  const navigator = useNavigator();
  return () => goToSubscriptions(navigator);
}
