import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { brandBlue } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

export const Action = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressableSurface role="button" onPress={onPress} style={styles.action}>
    <AppText style={styles.actionLabel}>{label}</AppText>
  </PressableSurface>
);

export const Lines = ({ count }: { count: number }) =>
  [...Array(count).keys()].map((line) => (
    <AppText key={line} style={styles.line}>{`Line ${line + 1}`}</AppText>
  ));

export const Panel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

const styles = StyleSheet.create({
  panel: { padding: 24, gap: 12 },
  action: { minHeight: 44, justifyContent: 'center' },
  actionLabel: { color: brandBlue },
  line: { paddingVertical: 6 },
});
