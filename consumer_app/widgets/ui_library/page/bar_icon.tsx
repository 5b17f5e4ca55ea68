import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableSurface } from '../buttons/pressable_surface';

/** An icon button that leaves a page, such as "Back" or "Close". */
export const BarIcon = ({
  label,
  onTap,
  children,
}: {
  label: string;
  onTap: () => void;
  children: ReactNode;
}) => (
  <PressableSurface role="button" aria-label={label} onPress={onTap} style={styles.icon}>
    {children}
  </PressableSurface>
);

const styles = StyleSheet.create({
  icon: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
