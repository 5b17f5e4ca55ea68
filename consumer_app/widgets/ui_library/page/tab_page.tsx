import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { CustomAppBar } from './custom_app_bar';
import { PageScrollView } from './page_scroll';

/** The plain frame of a tab's first page, until the tab has a design of its own. */
export function TabPage({
  title,
  children,
  sections,
}: {
  title: string;
  children: ReactNode;
  /** Below the rest, across the full width. */
  sections?: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={styles.page}>
      <CustomAppBar title={title} hideBackButton />
      <PageScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={[styles.padded, { paddingHorizontal }]}>{children}</View>
        {sections}
      </PageScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { paddingVertical: 24, gap: 16 },
  padded: { gap: 16 },
});
