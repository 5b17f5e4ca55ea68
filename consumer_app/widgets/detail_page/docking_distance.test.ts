import { dockingDistance } from './docking_distance';

test.each([
  ['past header, first section and footer', { first: 200, footer: 120 }, 620],
  ['without a footer among the sections', { first: 200 }, 500],
  ['never before the first section is there', { footer: 120 }, Infinity],
])('the footer docks %s', (_rule, heights, distance) => {
  expect(dockingDistance(300, heights)).toBe(distance);
});
