import { dockingDistance } from './docking_distance';

test.each([
  [
    'docks the footer after the header, the first section and the footer that is part of the page',
    { first: 200, footer: 120 },
    620,
  ],
  [
    'docks the footer after the header and the first section if the page itself contains no footer',
    { first: 200 },
    500,
  ],
  ['never docks the footer before the first section was laid out', { footer: 120 }, Infinity],
])('%s', (_rule, heights, distance) => {
  expect(dockingDistance(300, heights)).toBe(distance);
});
