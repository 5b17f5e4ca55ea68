import { TabHelper, TabItem } from './tab_helper';

test.each([
  ['/Basket', TabItem.basket],
  ['/explore?q=red', TabItem.search],
  ['search', TabItem.search],
  ['account/settings', TabItem.profile],
  ['/account/basket', TabItem.profile],
  ['/homescan', TabItem.home],
  ['/orders', undefined],
])('%s leads to %s', (path, tab) => {
  expect(TabHelper.navigationURLToTabItem(path)).toBe(tab);
});
