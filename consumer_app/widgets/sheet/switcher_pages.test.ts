import { PagePosition, SwitcherPages } from './switcher_pages';

const { covered, top, outside } = PagePosition;

const rendered = (pages: SwitcherPages) =>
  pages.renderedPages().map(({ page, position, canPop }) => [page.view, position, canPop]);

test('keeps a popped page until it has moved out of the sheet', () => {
  const pushed = SwitcherPages.startingWith('menu').push('list');
  expect(rendered(pushed)).toEqual([
    ['menu', covered, false],
    ['list', top, true],
  ]);

  const popped = pushed.pop();
  expect(rendered(popped)).toEqual([
    ['menu', top, false],
    ['list', outside, true],
  ]);
  expect(rendered(popped.unmountIfRemoved(2))).toEqual([['menu', top, false]]);
});

test('adds a page on top and removes the lowest page on `pushReplacement`', () => {
  const single = SwitcherPages.startingWith('menu').pushReplacement('question');
  expect(single.canPop).toBe(false);
  expect(rendered(single)).toEqual([
    ['menu', covered, false],
    ['question', top, false],
  ]);

  const double = SwitcherPages.startingWith('menu').push('list').pushReplacement('question');
  expect(double.stack.map((page) => page.view)).toEqual(['list', 'question']);
});

test('gives every new page its own key, without which the page would not be animated', () => {
  const pages = SwitcherPages.startingWith(0)
    .pushReplacement(1)
    .pushReplacement(2)
    .push(3)
    .pop()
    .push(4);
  const keys = pages.renderedPages().map(({ page }) => page.key);
  expect(new Set(keys).size).toBe(5);
});

test('never pops the last page', () => {
  const pages = SwitcherPages.startingWith('menu');
  expect(pages.pop()).toBe(pages);
});
