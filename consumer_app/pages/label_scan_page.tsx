import { strings } from '../services/string_service';
import { usePage } from '../widgets/navigation/page_state';
import { TabPage } from '../widgets/ui_library/page/tab_page';
import { AppText } from '../widgets/ui_library/text/app_text';

export function LabelScanPage() {
  usePage({ pageName: 'scan', resetTimersOnInit: false });
  return (
    <TabPage title={strings.shared.scanABottle}>
      <AppText>{strings.tabs.scanText}</AppText>
    </TabPage>
  );
}
