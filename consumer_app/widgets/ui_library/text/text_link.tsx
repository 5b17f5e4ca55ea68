import type { StyleProp, TextStyle } from 'react-native';
import { brandBlue } from '../../../shared/app_colors';
import { AppText } from './app_text';
import { PressableSurface } from '../buttons/pressable_surface';

/** A link on its own. Use `InlineLink` within a text. */
export function TextLink({
  text,
  label,
  color = brandBlue,
  style,
  onTap,
}: {
  text: string;
  /** For screen readers. Set if the text alone doesn't say what the link changes or opens. */
  label?: string;
  color?: string;
  style?: StyleProp<TextStyle>;
  onTap: () => void;
}) {
  return (
    <PressableSurface
      role="link"
      aria-label={label}
      onPress={onTap}
      slop={12}
      style={{ maxWidth: '100%' }}
    >
      <AppText style={[style, { color, textDecorationLine: 'underline' }]}>{text}</AppText>
    </PressableSurface>
  );
}
