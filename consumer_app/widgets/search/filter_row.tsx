import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../shared/theme_context';

export function FilterRow({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return <View style={[styles.row, { borderColor: colors.divider }]}>{children}</View>;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', borderTopWidth: 1 } });
