import { dockingDistance } from './docking_distance';

test.each([
  [
    'docks a copy of the footer once the header, the first section and the page’s own footer have scrolled away',
    { first: 200, footer: 120 },
    620,
  ],
  [
    'docks the footer once the header and the first section have scrolled away if the page itself contains no footer',
    { first: 200 },
    500,
  ],
  ['never docks the footer before the first section was laid out', { footer: 120 }, Infinity],
])('%s', (_rule, heights, distance) => {
  expect(dockingDistance(300, heights)).toBe(distance);
});
