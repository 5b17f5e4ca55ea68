import { TabHelper, TabItem } from './tab_helper';

test.each([
  ['/Basket', TabItem.basket],
  ['/explore?q=red', TabItem.search],
  ['search', TabItem.search],
  ['account/settings', TabItem.profile],
  ['/account/basket', TabItem.profile],
  ['/homescan', TabItem.home],
  ['/orders', undefined],
])('maps the path %s to the tab %s', (path, tab) => {
  expect(TabHelper.navigationURLToTabItem(path)).toBe(tab);
});
