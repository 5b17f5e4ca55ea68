import type { TextStyle } from 'react-native';
import { DeviceType } from './shared/device_type';
import { argb, alertRed, brandBlue, separatorGrey, successGreen } from './shared/app_colors';

/** The names of the font families. The regular and the bold weight of a font are separate families. */
export const fonts = {
  montserrat: 'montserrat',
  montserratBold: 'montserrat-bold',
  roboto: 'roboto',
  robotoBold: 'roboto-bold',
} as const;

const { montserrat, montserratBold, roboto, robotoBold } = fonts;

// The font and size of each kind of text. Views that need another size override it in their own style.
const textRoles = {
  displayLarge: { fontFamily: montserratBold, fontSize: 28 },
  displayMedium: { fontFamily: montserratBold, fontSize: 24 },
  displaySmall: { fontFamily: montserratBold, fontSize: 20 },
  headlineMedium: { fontFamily: montserratBold, fontSize: 18 },
  headlineSmall: { fontFamily: montserratBold, fontSize: 13 },
  titleLarge: { fontFamily: montserratBold, fontSize: 18 },
  titleMedium: { fontFamily: montserrat, fontSize: 13 },
  titleSmall: { fontFamily: robotoBold, fontSize: 16 },
  bodyMedium: { fontFamily: roboto, fontSize: 16 },
  labelLarge: { fontFamily: montserratBold, fontSize: 16 },
  labelSmall: { fontFamily: roboto, fontSize: 12, letterSpacing: 0.5 },
} as const satisfies Record<string, TextStyle>;

export type TextRole = keyof typeof textRoles;

const strongText = argb(0xdd000000);

const colors = {
  primary: brandBlue,
  background: separatorGrey,
  surface: argb(0xffffffff),
  indicator: successGreen,
  error: alertRed,
  divider: argb(0x1f000000),
  text: strongText,
  outline: argb(0x61000000),
};

export interface AppTheme {
  readonly deviceType: DeviceType;
  readonly colors: typeof colors;
  readonly text: Readonly<Record<TextRole, TextStyle>>;
  readonly dialog: { radius: number; title: TextStyle; content: TextStyle };
  readonly button: {
    paddingHorizontal: number;
    minWidth: number;
    minHeight: number;
    radius: number;
  };
  readonly field: {
    paddingHorizontal: number;
    paddingVertical: number;
    radius: number;
    borderWidth: number;
    borderColor: string;
    focusedBorderColor: string;
    fillColor: string;
  };
}

export const AppThemeData = {
  buildThemeData(deviceType: DeviceType): AppTheme {
    const bodyLineHeight = deviceType === DeviceType.tablet ? 1.3 : 1.2;
    const text: Record<TextRole, TextStyle> = { ...textRoles };
    text.bodyMedium = { ...textRoles.bodyMedium, lineHeight: 16 * bodyLineHeight };
    return {
      deviceType,
      colors,
      text,
      dialog: {
        radius: 6,
        title: {
          fontFamily: montserratBold,
          fontSize: 18,
          lineHeight: 18 * 1.2,
          color: strongText,
        },
        content: { fontFamily: roboto, fontSize: 16, lineHeight: 16 * 1.2, color: strongText },
      },
      button: { paddingHorizontal: 16, minWidth: 88, minHeight: 36, radius: 2 },
      field: {
        paddingHorizontal: 10,
        paddingVertical: 16,
        radius: 3,
        borderWidth: 0.6,
        borderColor: strongText,
        focusedBorderColor: brandBlue,
        fillColor: argb(0xffffffff),
      },
    };
  },
};
