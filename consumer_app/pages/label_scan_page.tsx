import { strings } from '../services/string_service';
import { usePage } from '../shared/page_state';
import { TabPage } from '../widgets/tab_page';
import { AppText } from '../widgets/ui_library/app_text';

export function LabelScanPage() {
  usePage({ pageName: 'scan', resetTimersOnInit: false });
  return (
    <TabPage title={strings.shared.scanABottle}>
      <AppText>{strings.tabs.scanText}</AppText>
    </TabPage>
  );
}
