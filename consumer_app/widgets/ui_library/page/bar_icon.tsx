import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PageContext } from '../../navigation/page_context';
import { PressableSurface } from '../buttons/pressable_surface';
import { tappingTime } from '../../../shared/tapping_time';

let lastLeftAt = 0;

/**
 * The way out of a page, in its bar. The page below has its own in the same place, so the second of two
 * quick taps would leave that one, too.
 */
export function BarIcon({
  label,
  onTap,
  children,
}: {
  label: string;
  onTap: () => void;
  children: ReactNode;
}) {
  const openedAt = useContext(PageContext)?.page.openedAt ?? 0;
  const leave = () => {
    const now = Date.now();
    // A page that has opened since can be left at once.
    if (openedAt <= lastLeftAt && now - lastLeftAt < tappingTime) return;
    lastLeftAt = now;
    onTap();
  };
  return (
    <PressableSurface role="button" aria-label={label} onPress={leave} style={styles.icon}>
      {children}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  icon: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
