import type { Format } from './number_format';

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

// British English abbreviates September to "Sept".
const shortMonth = (month: string) => month.slice(0, month === 'September' ? 4 : 3);

const twoDigits = (value: number) => String(value).padStart(2, '0');

const fields: Record<string, (date: Date) => string> = {
  d: (date) => String(date.getDate()),
  dd: (date) => twoDigits(date.getDate()),
  MM: (date) => twoDigits(date.getMonth() + 1),
  MMM: (date) => shortMonth(months[date.getMonth()] ?? ''),
  MMMM: (date) => months[date.getMonth()] ?? '',
  yy: (date) => twoDigits(date.getFullYear() % 100),
  yyyy: (date) => String(date.getFullYear()).padStart(4, '0'),
  h: (date) => String(date.getHours() % 12 || 12),
  mm: (date) => twoDigits(date.getMinutes()),
  a: (date) => (date.getHours() < 12 ? 'am' : 'pm'),
};

/** Formats local dates by a pattern such as "d MMMM yyyy" or "h:mm a". */
export const dateFormat = (pattern: string): Format<Date> => ({
  format: (date) => pattern.replace(/([a-zA-Z])\1*/g, (field) => fields[field]?.(date) ?? field),
});
