import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { useSnackBarInset } from '../messages/snack_bar_inset';

/** A bar for a page's main button. Stays at the bottom of the screen while the content scrolls. */
export function BottomBar({
  isCollapsed = false,
  children,
}: {
  /**
   * If true, the bar is hidden and takes up no space. The Tab key can still focus its button: set this to false while
   * the button has the focus.
   */
  isCollapsed?: boolean;
  children: ReactNode;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      onLayout={useSnackBarInset()}
      style={[
        styles.bar,
        { paddingHorizontal, paddingBottom: bottom + 16 },
        isCollapsed && styles.collapsed,
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 16,
    backgroundColor: 'white',
    boxShadow: `0px -1px 3px ${argb(0x29000000)}`,
  },
  collapsed: { height: 0, paddingTop: 0, paddingBottom: 0, overflow: 'hidden', boxShadow: 'none' },
});
