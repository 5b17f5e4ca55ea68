import { closesOnRelease } from './closes_on_release';
import { SpeedMeter } from './speed_meter';

test.each([
  ['a fling down from the top', 701, 1, true],
  ['a move down, slightly slower than a fling', 700, 1, false],
  ['a stop at exactly half its height', 0, 0.5, false],
  ['a stop below half its height', 0, 0.49, true],
  ['a fling up from below half its height', -900, 0.49, true],
])(
  'decides by speed and position whether a sheet closes after %s',
  (_, speed, position, closes) => {
    expect(closesOnRelease(speed, position)).toBe(closes);
  },
);

test('measures a speed of 0 for a touch that rests on the screen', () => {
  const meter = new SpeedMeter();
  meter.add(0, 0);
  meter.add(60, 50);
  expect(meter.speedAt(60)).toBe(1200);
  expect(meter.speedAt(400)).toBe(0);
});
