import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { CustomAppBar } from './custom_app_bar';
import { PageScrollView } from './page_scroll';

/** A page whose bar stays above its scrolling content. Without a title there is no bar, and no way back. */
export function BarPage({
  title,
  footer,
  children,
}: {
  title?: string | undefined;
  /** Stays below the content. */
  footer?: ReactNode;
  children: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { top, bottom } = useSafeAreaInsets();
  const hasBar = title !== undefined;
  return (
    <View style={styles.page}>
      {hasBar && <CustomAppBar title={title} />}
      <PageScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          paddingHorizontal,
          paddingTop: hasBar ? 16 : top + 16,
          paddingBottom: footer ? 16 : bottom + 16,
        }}
      >
        {children}
      </PageScrollView>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
