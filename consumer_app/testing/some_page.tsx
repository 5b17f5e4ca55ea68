import { pageRoute } from '../shared/navigation/page_route';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { AppText } from '../widgets/ui_library/text/app_text';

/** For tests that need a page below or above the one they are about. */
export const somePage = pageRoute('some_page', async () => SomePage);

function SomePage() {
  usePageAnalytics({ pageName: 'some_page' });
  return <AppText isTitle>Some page</AppText>;
}
