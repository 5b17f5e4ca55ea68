import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { CustomAppBar } from './custom_app_bar';
import { PageScrollView } from './page_scroll';

/** A page with a fixed bar above its scrolling content. Without a title there is no bar, and so no back button. */
export function BarPage({
  title,
  hasBackButton = true,
  isPadded = true,
  footer,
  children,
}: {
  title?: string | undefined;
  hasBackButton?: boolean;
  /** False lets the content extend to the bar and to both edges of the screen. */
  isPadded?: boolean;
  /** A view fixed at the bottom of the screen, below the scrolling content. */
  footer?: ReactNode;
  children: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { top, bottom } = useSafeAreaInsets();
  const hasBar = title !== undefined;
  return (
    <View style={styles.page}>
      {hasBar && <CustomAppBar title={title} hideBackButton={!hasBackButton} />}
      <PageScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          flexGrow: 1,
          paddingHorizontal: isPadded ? paddingHorizontal : 0,
          paddingTop: (hasBar ? 0 : top) + (isPadded ? 16 : 0),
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
