import { StyleSheet } from 'react-native';
import { separatorGrey } from '../../../shared/app_colors';
import { AppText } from '../text/app_text';
import { PaddedElement } from '../page/padded_element';

export function CustomListHeader({ title }: { title: string }) {
  return (
    <PaddedElement style={styles.band}>
      <AppText role="titleSmall" isHeading style={styles.title}>
        {title}
      </AppText>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  band: { alignSelf: 'stretch', backgroundColor: separatorGrey, paddingVertical: 16 },
  title: { lineHeight: 16 * 1.1 },
});
