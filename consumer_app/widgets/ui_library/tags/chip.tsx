import { StyleSheet, View } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';

/** What is special about one of several things, such as being the default. */
export const Chip = ({ label }: { label: string }) => (
  <View style={styles.chip}>
    <AppText role="labelSmall">{label}</AppText>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: separatorGrey,
  },
});
