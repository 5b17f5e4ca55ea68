import { closesOnRelease } from './release_rule';
import { SpeedMeter } from './speed_meter';

test.each([
  ['a fling from the top', 701, 1, true],
  ['a move slightly slower than a fling', 700, 1, false],
  ['a stop at exactly half', 0, 0.5, false],
  ['a stop below half', 0, 0.49, true],
  ['a move up again below half', -900, 0.49, true],
])('closes a sheet or keeps it open after %s', (_, speed, position, closes) => {
  expect(closesOnRelease(speed, position)).toBe(closes);
});

test('measures only the latest movement, so that a finger that has stopped has no speed', () => {
  const meter = new SpeedMeter();
  meter.add(0, 0);
  meter.add(60, 50);
  expect(meter.at(60)).toBe(1200);
  expect(meter.at(400)).toBe(0);
});
