import type { StyleProp, TextStyle } from 'react-native';
import { brandBlue } from '../../../shared/app_colors';
import { AppText } from './app_text';
import { PressableSurface } from '../buttons/pressable_surface';

/** Words that act as a link. */
export function TextLink({
  text,
  style,
  onTap,
}: {
  text: string;
  style?: StyleProp<TextStyle>;
  onTap: () => void;
}) {
  return (
    <PressableSurface role="link" onPress={onTap} slop={12} style={{ maxWidth: '100%' }}>
      <AppText style={[style, { color: brandBlue, textDecorationLine: 'underline' }]}>
        {text}
      </AppText>
    </PressableSurface>
  );
}
