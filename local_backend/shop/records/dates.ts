const hour = 60 * 60 * 1000;
const day = 24 * hour;

/** Noon, so that no time zone moves the day. */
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

/** The next time that the van is loaded, and the day on which it arrives. Never on a Sunday. */
export function deliveryDeadline(loadedAtHour: number, daysOnTheRoad: number) {
  const today = daysFromNow(0) - day / 2 + loadedAtHour * hour;
  const cutOffTime = today > Date.now() ? today : today + day;
  const arrival = cutOffTime - loadedAtHour * hour + day / 2 + daysOnTheRoad * day;
  const deliveryDate = new Date(arrival).getUTCDay() === 0 ? arrival + day : arrival;
  return { cutOffTime, deliveryDate, deliveryDay: dayNames[new Date(deliveryDate).getUTCDay()] };
}

/** Such as "March 2027". */
export function monthOf(days: number): string {
  const options = { month: 'long', year: 'numeric', timeZone: 'UTC' } as const;
  return new Date(daysFromNow(days)).toLocaleDateString('en-GB', options);
}
