import { fitSheet, snapPointFor, distributeDrag } from './sheet_drag';

test.each([
  [
    'grows the sheet before its list scrolls',
    { visibleHeight: 400, offset: 0 },
    -500,
    { visibleHeight: 800, offset: 100 },
  ],
  [
    'scrolls the list back before the sheet shrinks',
    { visibleHeight: 800, offset: 100 },
    300,
    { visibleHeight: 600, offset: 0 },
  ],
  [
    'stops at the bottom of the screen when the sheet is dragged down',
    { visibleHeight: 100, offset: 0 },
    300,
    { visibleHeight: 0, offset: 0 },
  ],
])('%s', (_, from, distance, to) => {
  expect(distributeDrag(from, distance, 800)).toEqual(to);
});

test.each([
  [600, { height: 600, overflows: false }],
  [601, { height: 800, overflows: false }],
  [800, { height: 400, overflows: true }],
])('chooses how far a sheet opens for content of %i points on a screen of 800', (content, fit) => {
  expect(fitSheet(content, 800)).toEqual(fit);
});

test.each([
  ['stays at the height where the touch ends', 500, 0, 500],
  ['opens fully after a fling up', 500, -900, 800],
  ['closes after a fling down', 500, 900, 0],
  ['closes if released at a quarter of the screen', 200, 0, 0],
  ['stays fully open if the fling down scrolls its list', 800, 900, 800],
])('handles the release of a long sheet: %s', (_, visibleHeight, speed, restingHeight) => {
  expect(snapPointFor(visibleHeight, speed, fitSheet(2000, 800), 800)).toBe(restingHeight);
});

test('closes a short sheet after a drag over half of its height, and reopens it after a shorter drag', () => {
  const fit = fitSheet(300, 800);
  expect(snapPointFor(200, 0, fit, 800)).toBe(300);
  expect(snapPointFor(150, 0, fit, 800)).toBe(0);
});
