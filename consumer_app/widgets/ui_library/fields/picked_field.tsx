import { StyleSheet, View } from 'react-native';
import { disabledGrey } from '../../../shared/app_colors';
import { useTheme } from '../../../shared/theme_context';
import { CustomDropdownButton } from './custom_dropdown_button';
import type { DropdownMenuItem } from './custom_dropdown_button';
import { FieldError } from './field_error';
import { AppText } from '../text/app_text';

/** A drop-down list with a title, for forms. */
export function PickedField<T extends string | number | undefined>({
  title,
  items,
  value,
  hint,
  error,
  disabled,
  onChanged,
}: {
  title: string;
  items: readonly DropdownMenuItem<T>[];
  value: T;
  /** The text shown while no item is selected. */
  hint: string;
  error: string | undefined;
  disabled?: boolean;
  onChanged: (value: T) => void;
}) {
  const { colors } = useTheme();
  return (
    <View style={styles.field}>
      <AppText role="titleSmall" style={styles.title}>
        {title}
      </AppText>
      <CustomDropdownButton
        label={title}
        hint={hint}
        items={items}
        value={value}
        disabled={disabled}
        onChanged={onChanged}
        borderColor={error === undefined ? disabledGrey : colors.error}
      />
      {error !== undefined && <FieldError>{error}</FieldError>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 24 },
  title: { marginBottom: 8 },
});
