import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { AppPadding } from '../../shared/app_padding';
import { useTheme } from '../../shared/theme_context';

/** A box in the middle of the screen, for the content of a dialog. */
export function ModalDialog({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const padding = AppPadding.pagePadding(useWindowDimensions());
  return (
    <View style={[styles.space, { padding }]}>
      <View style={[styles.surface, { backgroundColor: colors.surface }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  space: {
    width: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  surface: { width: '100%', maxWidth: 600, flexShrink: 1, overflow: 'hidden' },
});
