import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetModalAppBar } from './sheet_modal_app_bar';
import type { SheetModalAppBarProps } from './sheet_modal_app_bar';

/** The content of a sheet, below a bar that stays in place while a `SheetScrollView` or `SheetList` scrolls. */
export const BarSheet = ({ children, ...bar }: SheetModalAppBarProps & { children: ReactNode }) => (
  <View style={styles.sheet}>
    <SheetModalAppBar {...bar} />
    {children}
  </View>
);

const styles = StyleSheet.create({ sheet: { flexShrink: 1, backgroundColor: 'white' } });
