import { appSettingsTexts as texts } from '../strings/uk/account_texts';
import { DevelopmentTiles } from '../widgets/account/development_tiles';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { SecuritySettings } from '../widgets/account/security_settings';
import { PaddedElement } from '../widgets/ui_library/page/padded_element';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { CustomListHeader } from '../widgets/ui_library/rows/custom_list_header';
import { WallPostOrderSettings } from '../widgets/wall_posts/wall_post_order_settings';

/** Settings of the app on this device. Those of the customer's account are on `AccountSettingsPage`. */
export function AppSettingsPage() {
  usePageAnalytics({ pageName: 'app_settings' });
  return (
    <ScrollPage title={texts.title} isPadded={false}>
      <SecuritySettings />
      <CustomListHeader title={texts.wallPostOrder} />
      <WallPostOrderSettings />
      <PaddedElement>
        <DevelopmentTiles />
      </PaddedElement>
    </ScrollPage>
  );
}
