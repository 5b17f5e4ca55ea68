import { TopSheet } from './top_sheet';
import { topBars } from './top_bars';

const shown = () => topBars.entries.filter(({ isShown }) => isShown).map(({ bar }) => bar.content);

function sheetWith(content: string): TopSheet {
  const sheet = new TopSheet();
  sheet.buildBar(content);
  return sheet;
}

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.runAllTimers();
  for (const { bar } of topBars.entries) topBars.remove(bar);
  jest.useRealTimers();
});

test('keeps a confirmation bar visible for another 3.5 seconds when it is shown again', () => {
  const sheet = sheetWith('added');
  sheet.updateBar();
  jest.advanceTimersByTime(2000);
  sheet.updateBar();
  jest.advanceTimersByTime(3499);
  expect(shown()).toEqual(['added']);
  jest.advanceTimersByTime(1);
  expect(shown()).toEqual([]);
});

test('shows a confirmation bar again, for its full time, if `updateBar` is called after a swipe has closed the bar', () => {
  const sheet = sheetWith('added');
  sheet.updateBar();
  jest.advanceTimersByTime(3000);
  topBars.entries[0]?.bar.dismiss();
  expect(shown()).toEqual([]);

  sheet.updateBar();
  // Simulates the end of the bar's slide-out animation, which must not remove the bar after it was shown again.
  topBars.remove(topBars.entries[0]!.bar);
  jest.advanceTimersByTime(3000);
  expect(shown()).toEqual(['added']);
});

test("shows two confirmation bars at once, and keeps a bar's content if `buildBar` is called again", () => {
  const first = sheetWith('first');
  first.buildBar('other');
  first.updateBar();
  sheetWith('second').updateBar();
  expect(shown()).toEqual(['first', 'second']);
});
