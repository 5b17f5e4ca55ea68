import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { textGrey } from '../../../shared/app_colors';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { fill } from '../../../shared/fill';
import { AppIcon } from '../../icons/app_icon';
import { AppText } from '../../ui_library/text/app_text';
import { TextLink } from '../../ui_library/text/text_link';
import { useHasLargeText } from '../../ui_library/text/text_bounds';

// The width of each row's label. Fits the longest one, so that the values of all rows are aligned.
const labelWidth = 88;

/** A setting with its name and value, and a link to change it. If it can't be changed, shows a padlock instead. */
export function DetailRow({
  label,
  value,
  onEdit,
}: {
  label: string;
  value: string;
  onEdit: (() => void) | undefined;
}) {
  const { fontScale } = useWindowDimensions();
  const isStacked = useHasLargeText();
  const setting = { setting: label };
  const edit = onEdit ? (
    <TextLink
      text={texts.edit}
      label={fill(texts.editSetting, { setting: label.toLowerCase() })}
      onTap={onEdit}
    />
  ) : (
    <AppIcon name="padlock" size={20} color={textGrey} label={fill(texts.fixedSetting, setting)} />
  );
  const name = <AppText role="titleSmall">{`${label}:`}</AppText>;
  const content = <AppText>{value}</AppText>;

  if (isStacked) {
    return (
      <View style={styles.stack}>
        <View style={styles.row}>
          <View style={styles.value}>{name}</View>
          {edit}
        </View>
        {content}
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <View style={{ width: labelWidth * fontScale }}>{name}</View>
      <View style={styles.value}>{content}</View>
      {edit}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  stack: { gap: 4 },
  value: { flex: 1 },
});
