import { useIsFocused } from '@react-navigation/native';
import { useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { followKeyboard } from '../ui_library/page/follow_keyboard';

/**
 * On Android, makes space for the keyboard at the bottom of the top page. On iOS, scroll views do this themselves, in
 * step with the keyboard's animation. Browsers use another version of this component, which keeps the focus on the top
 * page.
 */
export const PageFocusScope = ({ isMain, children }: { isMain: boolean; children: ReactNode }) =>
  isMain && Platform.OS === 'android' ? <AboveKeyboard>{children}</AboveKeyboard> : children;

/**
 * While the keyboard is open, pads the top page by the height that the keyboard covers. The footer stays visible, and
 * the page can be scrolled to its end.
 */
function AboveKeyboard({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // Read the keyboard's position when the page opens, too: the keyboard may already be open, and then sends no event.
  const keyboardTop = useSyncExternalStore(followKeyboard, findKeyboardTop);
  const [bottom, setBottom] = useState(0);
  const isCovered = isFocused && keyboardTop !== undefined;
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)}
      style={[styles.page, { paddingBottom: isCovered ? Math.max(0, bottom - keyboardTop) : 0 }]}
    >
      {children}
    </View>
  );
}

const findKeyboardTop = () => Keyboard.metrics()?.screenY;

const styles = StyleSheet.create({ page: { flex: 1 } });
