const hour = 60 * 60 * 1000;
const day = 24 * hour;

/**
 * Returns a time on the day that is `days` from now: noon in UTC, which is on the same day in nearly all time zones.
 */
export function daysFromNow(days: number): number {
  return Math.floor(Date.now() / day + days) * day + day / 2;
}

const dayNames = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;

/**
 * Returns the deadline for orders on the next van, and the day on which they are delivered. Vans are loaded each day at
 * `loadedAtHour`. There is no delivery on Sundays.
 */
export function deliveryDeadline(loadedAtHour: number, transitDays: number) {
  const todaysDeadline = daysFromNow(0) - day / 2 + loadedAtHour * hour;
  const cutOffTime = todaysDeadline > Date.now() ? todaysDeadline : todaysDeadline + day;
  const arrival = cutOffTime - loadedAtHour * hour + day / 2 + transitDays * day;
  const deliveryDate = new Date(arrival).getUTCDay() === 0 ? arrival + day : arrival;
  return { cutOffTime, deliveryDate, deliveryDay: dayNames[new Date(deliveryDate).getUTCDay()] };
}

/** Returns the month of the day that is `days` from now, such as "March 2027". */
export function monthOf(days: number): string {
  const options = { month: 'long', year: 'numeric', timeZone: 'UTC' } as const;
  return new Date(daysFromNow(days)).toLocaleDateString('en-GB', options);
}
