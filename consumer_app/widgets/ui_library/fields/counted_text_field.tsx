import { View } from 'react-native';
import { textGrey } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';
import { AppTextField } from './app_text_field';

/** A text field with several lines. Shows how many of the allowed characters are used. */
export const CountedTextField = ({
  label,
  value,
  maxLength,
  onChangeText,
}: {
  label: string;
  value: string;
  maxLength: number;
  onChangeText: (text: string) => void;
}) => (
  <View style={{ gap: 4 }}>
    <AppTextField
      aria-label={label}
      value={value}
      onChangeText={onChangeText}
      lines={5}
      maxLength={maxLength}
      autoCapitalize="sentences"
    />
    <AppText role="labelSmall" style={{ color: textGrey, textAlign: 'right' }}>
      {`${value.length}/${maxLength}`}
    </AppText>
  </View>
);
