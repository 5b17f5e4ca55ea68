import { StyleSheet, View } from 'react-native';
import { alertRed } from '../../../shared/app_colors';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import type { DropdownMenuItem } from '../../ui_library/fields/custom_dropdown_button';
import { useVoiceOver } from '../../ui_library/messages/use_voice_over';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { AppText } from '../../ui_library/text/app_text';

/** A drop-down list below its label. `hasError` marks a value that may not have been saved. */
export function ChoiceField<T>({
  label,
  items,
  value,
  hint,
  hasError = false,
  onChanged,
}: {
  label: string;
  /** `undefined` while the items are loading. */
  items: readonly DropdownMenuItem<T>[] | undefined;
  value: T | undefined;
  hint?: string;
  hasError?: boolean;
  onChanged: (value: T) => void;
}) {
  return (
    <View style={styles.field}>
      <AppText role="titleSmall">{label}</AppText>
      {items ? (
        <CustomDropdownButton
          // Screen readers don't need the colon of the visible label.
          label={label.replace(/:$/, '')}
          items={items}
          value={value}
          onChanged={onChanged}
          {...(hint !== undefined && { hint })}
          {...(hasError && { borderColor: alertRed })}
        />
      ) : (
        <FetchingIndicator />
      )}
    </View>
  );
}

/** Shows the reason why a change was refused. */
export function Refusal({ children }: { children: string | undefined }) {
  useVoiceOver(children);
  return (
    children !== undefined && (
      <AppText role="labelSmall" aria-live="polite" style={styles.refusal}>
        {children}
      </AppText>
    )
  );
}

const styles = StyleSheet.create({ field: { gap: 8 }, refusal: { color: alertRed } });
