import { DateService } from './date_service';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 5, 15, 12) }));
afterEach(() => jest.useRealTimers());

test.each([
  [-3 * day, 'a few seconds ago'],
  [minute - 1, 'a few seconds ago'],
  [minute, 'a minute ago'],
  [2 * minute, '2 minutes ago'],
  [45 * minute - 1, '44 minutes ago'],
  [45 * minute, 'an hour ago'],
  [89 * minute, 'an hour ago'],
  [90 * minute, '1 hour ago'],
  [2 * hour, '2 hours ago'],
  [day - 1, '23 hours ago'],
  [day, 'yesterday'],
  [47 * hour, 'yesterday'],
  [2 * day, '2 days ago'],
  [30 * day - 1, '29 days ago'],
  [30 * day, 'one month ago'],
  [59 * day, 'one month ago'],
  [60 * day, '2 months ago'],
  [360 * day - 1, '11 months ago'],
  [360 * day, 'one year ago'],
  [720 * day - 1, 'one year ago'],
  [720 * day, '2 years ago'],
])('describes a time %d ms ago', (age, text) => {
  expect(DateService.instance().fuzzyDate(new Date(Date.now() - age))).toBe(text);
});
