import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { argb } from '../../../shared/app_colors';
import { useHorizontalPagePadding } from '../../../shared/page_padding';
import { useMessageFloor } from '../messages/message_floor';

/** Holds the button of a page, always in sight below its content. */
export function BottomBar({ children }: { children: ReactNode }) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      onLayout={useMessageFloor()}
      style={[styles.bar, { paddingHorizontal, paddingBottom: bottom + 16 }]}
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
});
