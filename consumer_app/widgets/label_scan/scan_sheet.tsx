import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { AppText } from '../ui_library/text/app_text';

/** The layout of the sheets that appear if a label scan has found no wine. */
export const ScanSheet = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={[styles.sheet, { paddingHorizontal: useHorizontalPagePadding() }]}>
    <AppText role="displaySmall" isHeading style={styles.centred}>
      {title}
    </AppText>
    {children}
  </View>
);

export const ScanSheetText = ({ text, isBold = false }: { text: string; isBold?: boolean }) => (
  <AppText role={isBold ? 'titleSmall' : 'bodyMedium'} style={styles.centred}>
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingBottom: 16 },
  centred: { textAlign: 'center' },
});
