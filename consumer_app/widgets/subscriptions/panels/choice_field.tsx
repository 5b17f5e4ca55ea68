import { StyleSheet, View } from 'react-native';
import { alertRed } from '../../../shared/app_colors';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import type { DropdownMenuItem } from '../../ui_library/fields/custom_dropdown_button';
import { useVoiceOver } from '../../ui_library/messages/use_voice_over';
import { FetchingIndicator } from '../../ui_library/progress/fetching_indicator';
import { AppText } from '../../ui_library/text/app_text';

/** One thing to choose, below its name. It is red when the choice could not be saved. */
export function ChoiceField<T>({
  label,
  items,
  value,
  hint,
  isRed = false,
  onChanged,
}: {
  label: string;
  /** Nothing while they load. */
  items: readonly DropdownMenuItem<T>[] | undefined;
  value: T | undefined;
  hint?: string;
  isRed?: boolean;
  onChanged: (value: T) => void;
}) {
  return (
    <View style={styles.field}>
      <AppText role="titleSmall">{label}</AppText>
      {items ? (
        <CustomDropdownButton
          // A colon belongs to what is written above the choice.
          label={label.replace(/:$/, '')}
          items={items}
          value={value}
          onChanged={onChanged}
          {...(hint !== undefined && { hint })}
          {...(isRed && { borderColor: alertRed })}
        />
      ) : (
        <FetchingIndicator />
      )}
    </View>
  );
}

/** Why a change was refused. */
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
