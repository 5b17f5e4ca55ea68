import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../shared/theme_context';
import { AppIcon } from '../../icons/app_icon';
import { PressableSurface } from '../buttons/pressable_surface';
import { AppText } from '../text/app_text';

/** Draws a checkbox. Doesn't react to taps: the row around it must. */
export function CheckBox({ isChecked, color }: { isChecked: boolean; color?: string }) {
  const { colors } = useTheme();
  const fillColor = color ?? colors.primary;
  return (
    <View
      style={[
        styles.box,
        { borderColor: isChecked ? fillColor : colors.outline },
        isChecked && { backgroundColor: fillColor },
      ]}
    >
      {isChecked && <AppIcon name="tick" size={16} color="white" />}
    </View>
  );
}

/**
 * A label with a checkbox. The whole row reacts to taps. `onChanged` is called with `isOnBox`: true if the tap was on
 * the checkbox itself.
 */
export const CheckBoxRow = ({
  label,
  isChecked,
  color,
  onChanged,
}: {
  label: string;
  isChecked: boolean;
  /** The colour of the ticked checkbox. */
  color?: string;
  onChanged: (isChecked: boolean, isOnBox: boolean) => void;
}) => {
  const isOnBox = useRef(false);
  const setIsOnBox = (value: boolean) => () => {
    isOnBox.current = value;
    return false;
  };
  const press = () => {
    onChanged(!isChecked, isOnBox.current);
    isOnBox.current = false;
  };
  return (
    <PressableSurface
      role="checkbox"
      aria-checked={isChecked}
      // Each touch first resets `isOnBox` here. If the touch is on the checkbox, the checkbox then sets `isOnBox` to
      // true.
      onStartShouldSetResponderCapture={setIsOnBox(false)}
      onPress={press}
      style={styles.row}
    >
      <AppText style={styles.label}>{label}</AppText>
      <View onStartShouldSetResponder={setIsOnBox(true)}>
        <CheckBox isChecked={isChecked} color={color} />
      </View>
    </PressableSurface>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { flex: 1, paddingVertical: 8 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 3,
  },
});
