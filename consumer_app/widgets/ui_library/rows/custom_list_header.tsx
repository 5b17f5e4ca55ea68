import { StyleSheet, View } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { AppText } from '../text/app_text';

export function CustomListHeader({ title }: { title: string }) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={[styles.band, { paddingHorizontal }]}>
      <AppText role="titleSmall" isHeading style={styles.title}>
        {title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { alignSelf: 'stretch', backgroundColor: separatorGrey, paddingVertical: 16 },
  title: { lineHeight: 16 * 1.1 },
});
