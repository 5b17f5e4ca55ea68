/**
 * Parses a date such as "1990-05-31", with or without a time. The date is local, unless the text ends in "Z". Returns
 * `undefined` for any other text.
 */
export function parseDateText(text: string | undefined): Date | undefined {
  const parts = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d):(\d\d)(?:\.(\d{1,3})\d*)?)?(Z)?$/.exec(
    text?.trim() ?? '',
  );
  if (!parts) return undefined;
  const [year, month, day, hours, minutes, seconds] = parts
    .slice(1, 7)
    .map((part) => Number(part ?? 0)) as [number, number, number, number, number, number];
  const milliseconds = Number((parts[7] ?? '').padEnd(3, '0'));
  const isUtc = parts[8] !== undefined;
  const moment = isUtc
    ? new Date(Date.UTC(year, month - 1, day, hours, minutes, seconds, milliseconds))
    : new Date(year, month - 1, day, hours, minutes, seconds, milliseconds);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

/** Returns midnight at the start of the local day. */
export const startOfDay = (moment: Date): Date =>
  new Date(moment.getFullYear(), moment.getMonth(), moment.getDate());

/** Returns the time in UTC, such as "2026-05-31 09:30:00.000Z". */
export const utcText = (moment: Date): string => moment.toISOString().replace('T', ' ');

const padded = (value: number, length: number) => String(value).padStart(length, '0');

/** Returns the local date, such as "1990-05-31". */
export const localDayText = (moment: Date): string =>
  [
    padded(moment.getFullYear(), 4),
    padded(moment.getMonth() + 1, 2),
    padded(moment.getDate(), 2),
  ].join('-');

/** Returns the local date and time without a time zone, such as "1990-05-31T09:30:00.000". */
export function localIsoText(moment: Date, separator = 'T'): string {
  const time = [moment.getHours(), moment.getMinutes(), moment.getSeconds()]
    .map((part) => padded(part, 2))
    .join(':');
  return `${localDayText(moment)}${separator}${time}.${padded(moment.getMilliseconds(), 3)}`;
}
