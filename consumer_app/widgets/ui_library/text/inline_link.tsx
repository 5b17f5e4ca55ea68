import { Text } from 'react-native';
import type { ColorValue } from 'react-native';
import { brandBlue } from '../../../shared/app_colors';
import { pressByKey } from '../buttons/press_by_key';

/** A link within an `AppText`. Use `TextLink` for a link on its own. */
export const InlineLink = ({
  words,
  color = brandBlue,
  onPress,
}: {
  words: string;
  color?: ColorValue;
  onPress: () => void;
}) => (
  <Text
    accessibilityRole="link"
    onPress={onPress}
    {...pressByKey('link', onPress)}
    style={{ color, textDecorationLine: 'underline' }}
  >
    {words}
  </Text>
);
