import { Text } from 'react-native';
import type { TextProps } from 'react-native';
import type { TextRole } from '../../../app_theme_data';
import { useTheme } from '../../../shared/theme_context';

/** Text in one of the theme's roles. Headings tell a screen reader that they are headings. */
export function AppText({
  role = 'bodyMedium',
  isHeading,
  style,
  ...rest
}: Omit<TextProps, 'role'> & { role?: TextRole; isHeading?: boolean }) {
  const theme = useTheme();
  return (
    <Text
      {...rest}
      {...(isHeading && { accessibilityRole: 'header' as const })}
      style={[{ color: theme.colors.text }, theme.text[role], style]}
    />
  );
}
