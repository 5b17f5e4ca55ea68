import { Pitch } from './pitch';

test("counts down the time left for a deal even if the phone's clock is set back", () => {
  jest.useFakeTimers();
  const pitch = new Pitch({ nowDate: new Date(0), endDate: new Date(60_000) });
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(20_000);
  expect(pitch.timeUntil(pitch.endDate)).toBe(40_000);
});
