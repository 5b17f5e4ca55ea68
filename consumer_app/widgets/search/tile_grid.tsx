import { Children } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsTablet } from '../../shared/theme_context';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { AppText } from '../ui_library/text/app_text';

const gap = 16;

/** A titled grid of tiles. Each row has two tiles on phones, four on tablets, and one if the text is large. */
export function TileGrid({ title, children }: { title: string; children: ReactNode }) {
  const isTablet = useIsTablet();
  const width = useHasLargeText() ? '100%' : isTablet ? '25%' : '50%';
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {title}
      </AppText>
      <View style={styles.grid}>
        {Children.map(children, (tile) => (
          <View style={[styles.cell, { width }]}>{tile}</View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 8, marginBottom: 24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: gap / 2, marginHorizontal: -gap / 2 },
  cell: { padding: gap / 2 },
});
