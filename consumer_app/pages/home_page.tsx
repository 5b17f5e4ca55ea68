import { strings } from '../services/string_service';
import { usePage } from '../shared/page_state';
import { useProvider } from '../shared/provider_container';
import { fill } from '../strings_config';
import { customerProvider } from '../top_level_providers';
import { TabPage } from '../widgets/tab_page';
import { AppText } from '../widgets/ui_library/app_text';

export function HomePage() {
  usePage({ pageName: 'home' });
  const customer = useProvider(customerProvider);
  const { greeting, home, memberSince } = strings.tabs;
  return (
    <TabPage title={home}>
      <AppText role="displayLarge" isHeading>
        {fill(greeting, { firstName: customer?.firstName ?? '' })}
      </AppText>
      <AppText>{memberSince}</AppText>
    </TabPage>
  );
}
