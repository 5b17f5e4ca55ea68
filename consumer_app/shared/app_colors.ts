import { WineStyle, WineStyleType } from '../model/wine_profile/wine_style';

/** Converts a colour, written as 0xAARRGGBB, to the format that styles use. */
export function argb(value: number): string {
  const alpha = value >>> 24;
  if (alpha === 0xff) {
    return `#${(value & 0xffffff).toString(16).padStart(6, '0').toUpperCase()}`;
  }
  const [red, green, blue] = [16, 8, 0].map((shift) => (value >>> shift) & 0xff);
  return `rgba(${red}, ${green}, ${blue}, ${Number((alpha / 0xff).toFixed(3))})`;
}

export const brandBlue = argb(0xff0f70e8);
export const brandHighlight = argb(0x550f70e8);
export const alertRed = argb(0xffdf171e);
export const successGreen = argb(0xff54ce34);
export const facebookBlue = argb(0xff4161b0);

export const titleGrey = argb(0xff262626);
export const darkGrey = argb(0xff333333);
export const iconGrey = argb(0xff383838);
export const textGrey = argb(0xff666666);
export const disabledGrey = argb(0xffd8d8d8);
export const placeholderGrey = argb(0xffe0e0e0);
export const separatorGrey = argb(0xffeaeaea);

const colorByStyle: Readonly<Partial<Record<WineStyle, string>>> = {
  [WineStyle.SweetWhite]: argb(0xff00a6b4),
  [WineStyle.BigRed]: argb(0xff552681),
  [WineStyle.SmoothRed]: argb(0xffe05630),
  [WineStyle.RichWhite]: argb(0xffe8bc00),
  [WineStyle.Sparkling]: argb(0xffac8a4d),
  [WineStyle.DessertFortified]: argb(0xff151432),
  [WineStyle.FruityWhite]: argb(0xff5a8c24),
  [WineStyle.CrispWhite]: argb(0xffccd400),
  [WineStyle.Rose]: argb(0xffe86d83),
  [WineStyle.FruityRed]: argb(0xffac0f63),
};

const colorByStyleType: Readonly<Record<WineStyleType, string>> = {
  [WineStyleType.All]: argb(0xff5aceff),
  [WineStyleType.AllReds]: argb(0xffff4d57),
  [WineStyleType.RedCases]: argb(0xffff4d57),
  [WineStyleType.AllWhitesImage]: argb(0xff8ce675),
  [WineStyleType.AllWhitesText]: argb(0xffe8bc00),
  [WineStyleType.WhiteCases]: argb(0xff8ce675),
  [WineStyleType.AllRoses]: argb(0xffffa5c8),
  [WineStyleType.MixedCases]: brandBlue,
};

function posterAccountTypeColor(accountType: string): string {
  switch (accountType.toLowerCase()) {
    case 'dovrel':
      return argb(0xfff59110);
    case 'new sorvin':
      return argb(0xff2ba59b);
    case 'winemaker':
      return argb(0xfff25009);
    default:
      return brandBlue;
  }
}

export const AppColors = { colorByStyle, colorByStyleType, posterAccountTypeColor };
