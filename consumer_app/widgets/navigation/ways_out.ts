import { BottomNavigationBloc } from '../../blocs/bottom_navigation_bloc';
import { BottomNavigationEventNavigate } from '../../blocs/events/bloc_bottom_navigation_event';
import type { TabArguments } from '../../blocs/events/bloc_bottom_navigation_event';
import { useNavigator } from './page_context';

/** Leaves all pages of the stack for one of the tabs. */
export function useWayOut(): (path: string, tabArguments?: TabArguments) => void {
  const navigator = useNavigator();
  return (path, tabArguments) => {
    navigator.popToFirst();
    BottomNavigationBloc.instance().emitEvent(
      new BottomNavigationEventNavigate([path], tabArguments),
    );
  };
}

/** Leads to what the customer has subscribed to. */
export function useWayToSubscriptions(): () => void {
  const leaveFor = useWayOut();
  return () => leaveFor('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' });
}
