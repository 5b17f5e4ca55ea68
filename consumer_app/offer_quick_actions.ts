import { quickActions } from './platform/quick_actions';
import { HeapService } from './services/heap_service';
import { goToTab } from './services/links/open_page';
import { afterFrame } from './shared/after_frame';

/** Sets the shortcuts in the menu of the app's icon. Each opens a tab. */
export function offerQuickActions(): () => void {
  quickActions.setItems([
    { type: '/scan', title: 'Scan', icon: 'scan_action' },
    { type: '/explore', title: 'Search', icon: 'search_action' },
    { type: '/account', title: 'Profile', icon: 'profile_action' },
    { type: '/basket', title: 'Basket', icon: 'basket_action' },
  ]);
  return quickActions.onAction((type) => {
    HeapService.instance().track('open_app_from_quick_action', {
      properties: () => ({ shortcut_type: type }),
    });
    afterFrame(() => goToTab(type));
  });
}
