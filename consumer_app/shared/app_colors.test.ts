import { AppColors, argb } from './app_colors';

test.each([
  [0xff0f70e8, '#0F70E8'],
  [0xff00a6b4, '#00A6B4'],
  [0x550f70e8, 'rgba(15, 112, 232, 0.333)'],
  [0x00ffffff, 'rgba(255, 255, 255, 0)'],
])('converts the ARGB number %d to a CSS colour', (value, color) =>
  expect(argb(value)).toBe(color),
);

test.each([
  ['DOVREL', '#F59110'],
  ['New Sorvin', '#2BA59B'],
  ['winemaker', '#F25009'],
  ['Sorvin', '#0F70E8'],
])('returns the colour of the account type %s', (type, color) =>
  expect(AppColors.posterAccountTypeColor(type)).toBe(color),
);
