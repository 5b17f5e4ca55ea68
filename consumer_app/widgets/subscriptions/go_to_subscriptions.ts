import { selectTab } from '../../services/links/open_page';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Leaves whatever is open above the tabs, and shows the customer's subscriptions. */
export function goToSubscriptions(): void {
  rootNavigator.popToFirst();
  selectTab('/account', { fullPath: 'tavirwines://account?tab=my_subscriptions' });
}
