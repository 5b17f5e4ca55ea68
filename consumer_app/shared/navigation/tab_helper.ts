/** The five tabs, in the order of the bar. */
export enum TabItem {
  home = 'TabItem.home',
  search = 'TabItem.search',
  scan = 'TabItem.scan',
  profile = 'TabItem.profile',
  basket = 'TabItem.basket',
}

export const tabItems: readonly TabItem[] = Object.values(TabItem);

const tabs = {
  [TabItem.home]: describeTab('Home', 'homeOff', 'homeOn', 'home'),
  [TabItem.search]: describeTab('Search', 'searchOff', 'searchOn', 'search'),
  [TabItem.scan]: describeTab('Scan', 'scanOff', 'scanOn', 'scan'),
  [TabItem.profile]: describeTab('Profile', 'profileOff', 'profileOn', 'profile'),
  [TabItem.basket]: describeTab('Basket', 'basketOff', 'basketOn', 'basket'),
};

/** `pageName` is the tab's name in analytics. */
function describeTab<Icon extends string>(
  title: string,
  inactiveIcon: Icon,
  activeIcon: Icon,
  pageName: string,
) {
  return { title, inactiveIcon, activeIcon, pageName };
}

// A path that contains one of these texts opens the tab beside it. If the path contains several, the first entry wins:
// "/account/basket" opens the profile tab.
const tabsByPathPart: readonly [string, TabItem][] = [
  ['home', TabItem.home],
  ['explore', TabItem.search],
  ['search', TabItem.search],
  ['scan', TabItem.scan],
  ['account', TabItem.profile],
  ['basket', TabItem.basket],
];

export const TabHelper = {
  /** Returns the tab to which a path such as "/basket" leads, or `undefined`. */
  navigationURLToTabItem(path: string): TabItem | undefined {
    const lowerCasePath = path.toLowerCase();
    return tabsByPathPart.find(([part]) => lowerCasePath.includes(part))?.[1];
  },

  /** Returns the tab's label. The profile tab shows the customer's first name. */
  description(item: TabItem, firstName: string | undefined): string {
    return item === TabItem.profile && firstName ? firstName : tabs[item].title;
  },

  activeIcon: (item: TabItem) => tabs[item].activeIcon,
  inactiveIcon: (item: TabItem) => tabs[item].inactiveIcon,
  pageName: (item: TabItem): string => tabs[item].pageName,
};
