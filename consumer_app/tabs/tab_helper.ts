import type { IconName } from '../widgets/icons/icon_shapes';

/** The five tabs, in the order of the bar. */
export enum TabItem {
  home = 'TabItem.home',
  search = 'TabItem.search',
  scan = 'TabItem.scan',
  profile = 'TabItem.profile',
  basket = 'TabItem.basket',
}

export const tabItems: readonly TabItem[] = Object.values(TabItem);

interface TabLook {
  readonly title: string;
  readonly inactiveIcon: IconName;
  readonly activeIcon: IconName;
  /** Under this name the page timer counts while the tab is in front. */
  readonly pageName: string;
}

const looks: Record<TabItem, TabLook> = {
  [TabItem.home]: look('Home', 'homeOff', 'homeOn', 'home'),
  [TabItem.search]: look('Search', 'searchOff', 'searchOn', 'search'),
  [TabItem.scan]: look('Scan', 'scanOff', 'scanOn', 'scan'),
  [TabItem.profile]: look('Profile', 'profileOff', 'profileOn', 'profile'),
  [TabItem.basket]: look('Basket', 'basketOff', 'basketOn', 'basket'),
};

function look(
  title: string,
  inactiveIcon: IconName,
  activeIcon: IconName,
  pageName: string,
): TabLook {
  return { title, inactiveIcon, activeIcon, pageName };
}

// The first match wins: "/account/basket" belongs to the profile and "/homescan" to the home tab.
const tabsByPathPart: readonly [string, TabItem][] = [
  ['home', TabItem.home],
  ['explore', TabItem.search],
  ['search', TabItem.search],
  ['scan', TabItem.scan],
  ['account', TabItem.profile],
  ['basket', TabItem.basket],
];

export const TabHelper = {
  /** The one rule that maps a path to a tab, for the bar and for links alike. */
  navigationURLToTabItem(path: string): TabItem | undefined {
    const lowerCasePath = path.toLowerCase();
    return tabsByPathPart.find(([part]) => lowerCasePath.includes(part))?.[1];
  },

  /** The profile tab is named after the customer. */
  description(item: TabItem, firstName: string | undefined): string {
    return item === TabItem.profile && firstName ? firstName : looks[item].title;
  },

  activeIcon: (item: TabItem): IconName => looks[item].activeIcon,
  inactiveIcon: (item: TabItem): IconName => looks[item].inactiveIcon,
  pageName: (item: TabItem): string => looks[item].pageName,
};
