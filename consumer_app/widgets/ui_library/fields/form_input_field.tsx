import { StyleSheet, View } from 'react-native';
import { alertRed, disabledGrey, successGreen } from '../../../shared/app_colors';
import { AppIcon } from '../../icons/app_icon';
import { AppText } from '../text/app_text';
import { AppTextField } from './app_text_field';
import type { AppTextFieldProps } from './app_text_field';

export interface FormInputFieldProps extends Omit<AppTextFieldProps, 'suffix' | 'decoration'> {
  title: string;
  /** Defaults to the title. */
  placeholder?: string;
  /** False reduces the space below the field, for example if a note about the field follows. */
  margin?: boolean;
}

/**
 * A text field with a title. After the first submit, a tick or a cross shows whether the value is valid, except in
 * optional fields.
 */
export function FormInputField({ title, margin = true, isValid, ...input }: FormInputFieldProps) {
  return (
    <View style={[styles.field, { marginBottom: margin ? 24 : 8 }]}>
      <AppText role="titleSmall" style={styles.title}>
        {title}
      </AppText>
      <AppTextField
        aria-label={title}
        placeholder={title}
        {...input}
        decoration={decoration}
        suffix={
          isValid !== undefined && (
            <AppIcon
              name={isValid ? 'tick' : 'cross'}
              color={isValid ? successGreen : alertRed}
              size={16}
              style={styles.mark}
            />
          )
        }
      />
    </View>
  );
}

const decoration = { borderColor: disabledGrey };

/** Props for a new password's field, so that password managers suggest a password and store it. */
export const newPassword = {
  secureTextEntry: true,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const;

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  title: { marginBottom: 8 },
  mark: { padding: 16 },
});
