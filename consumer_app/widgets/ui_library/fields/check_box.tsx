import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../shared/theme_context';
import { AppIcon } from '../../icons/app_icon';
import { PressableSurface } from '../buttons/pressable_surface';
import { AppText } from '../text/app_text';

/** Only the picture of one: the row around it takes the taps. */
export function CheckBox({ isChecked }: { isChecked: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.box,
        { borderColor: isChecked ? colors.primary : colors.outline },
        isChecked && { backgroundColor: colors.primary },
      ]}
    >
      {isChecked && <AppIcon name="tick" size={16} color="white" />}
    </View>
  );
}

/** Something that customers want or not. The whole row reacts. */
export const CheckBoxRow = ({
  label,
  isChecked,
  onChanged,
}: {
  label: string;
  isChecked: boolean;
  onChanged: (isChecked: boolean) => void;
}) => (
  <PressableSurface
    role="checkbox"
    aria-checked={isChecked}
    onPress={() => onChanged(!isChecked)}
    style={styles.row}
  >
    <AppText style={styles.label}>{label}</AppText>
    <CheckBox isChecked={isChecked} />
  </PressableSurface>
);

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
