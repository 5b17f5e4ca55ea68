import { PageNavigator } from '../shared/navigation/page_navigator';
import { PageStack } from '../widgets/navigation/page_stack';
import { TabItem } from '../shared/navigation/tab_helper';
import { tabRoutes } from '../routes/tab_routes';

export const tabNavigators: Record<TabItem, PageNavigator> = {
  [TabItem.home]: new PageNavigator(TabItem.home),
  [TabItem.search]: new PageNavigator(TabItem.search),
  [TabItem.scan]: new PageNavigator(TabItem.scan),
  [TabItem.profile]: new PageNavigator(TabItem.profile),
  [TabItem.basket]: new PageNavigator(TabItem.basket),
};

/** One tab's own stack of pages. */
export function TabNavigator({ item }: { item: TabItem }) {
  return <PageStack navigator={tabNavigators[item]} first={tabRoutes[item]} />;
}
