import { strings } from '../services/string_service';
import { usePage } from '../shared/page_state';
import { TabPage } from '../widgets/tab_page';
import { AppText } from '../widgets/ui_library/app_text';

export function BasketPage() {
  usePage({ pageName: 'basket', resetTimersOnInit: false });
  return (
    <TabPage title="Basket">
      <AppText>{strings.tabs.basketEmpty}</AppText>
    </TabPage>
  );
}
