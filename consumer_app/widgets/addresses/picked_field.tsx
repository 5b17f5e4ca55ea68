import { StyleSheet, View } from 'react-native';
import { disabledGrey } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import type { DropdownMenuItem } from '../ui_library/fields/custom_dropdown_button';
import { FieldError } from '../ui_library/fields/field_error';
import { useFieldError, useFormField } from '../ui_library/fields/form';
import { AppText } from '../ui_library/text/app_text';

/** A titled choice within a form, which has to be made. */
export function PickedField<T extends string | number>({
  title,
  items,
  value,
  missing,
  onChanged,
}: {
  title: string;
  items: readonly DropdownMenuItem<T>[];
  value: T | undefined;
  /** What the customer reads while nothing is chosen: as a hint, and as the error. */
  missing: string;
  onChanged: (value: T) => void;
}) {
  const { colors } = useTheme();
  const chosen = String(value ?? '');
  const [error, setError] = useFieldError(chosen);
  useFormField(chosen, () => {
    setError(value === undefined ? missing : undefined);
    return { isValid: value !== undefined };
  });
  return (
    <View style={styles.field}>
      <AppText role="titleSmall" style={styles.title}>
        {title}
      </AppText>
      <CustomDropdownButton
        label={title}
        hint={missing}
        items={items}
        value={value}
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
