import { Text } from 'react-native';
import type { Ref } from 'react';
import type { TextInstance, TextProps } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';
import { withWholePostcodes } from './address_breaks';
import { headingRole } from './heading';
import type { HeadingProps } from './heading';
import { useTextStyle } from './text_bounds';

/** The app's text component. `role` selects one of the theme's text styles. */
export function AppText({
  role = 'bodyMedium',
  isTitle,
  isHeading,
  style,
  children,
  ...rest
}: Omit<TextProps, 'role'> & HeadingProps & { ref?: Ref<TextInstance>; role?: TextRole }) {
  const theme = useTheme();
  const textStyle = useTextStyle([{ color: theme.colors.text }, theme.text[role], style], {
    ...rest,
    children,
  });
  return (
    <Text {...rest} {...headingRole({ isTitle, isHeading })} style={textStyle}>
      {typeof children === 'string' ? withWholePostcodes(children) : children}
    </Text>
  );
}
