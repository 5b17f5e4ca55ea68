import { closesOnRelease } from './release_rule';
import { SpeedMeter } from './speed_meter';

test.each([
  ['a fling from the top', 701, 1, true],
  ['just no fling', 700, 1, false],
  ['exactly half open', 0, 0.5, false],
  ['less than half open', 0, 0.49, true],
  ['less than half open, moving up again', -900, 0.49, true],
])('a release after %s', (_, speed, position, closes) => {
  expect(closesOnRelease(speed, position)).toBe(closes);
});

test('the speed is that of the last moments, so a finger that rested is no fling', () => {
  const meter = new SpeedMeter();
  meter.add(0, 0);
  meter.add(60, 50);
  expect(meter.at(60)).toBe(1200);
  expect(meter.at(400)).toBe(0);
});
