import { pageRoute } from '../shared/navigation/page_route';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { AppText } from '../widgets/ui_library/text/app_text';

/** A page to open below or above the tested page. */
export const somePage = pageRoute('some_page', async () => SomePage);

function SomePage() {
  usePageAnalytics({ pageName: 'some_page' });
  return <AppText isTitle>Some page</AppText>;
}
