import { useIsFocused } from '@react-navigation/native';
import { useState, useSyncExternalStore } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { followKeyboard } from '../ui_library/page/follow_keyboard';

/**
 * Phones keep screen readers on the page in front by themselves. What Android's keyboard covers is out of
 * reach, though. On iPhones the scroll views make room for it, in step with its movement.
 */
export const PageFocusScope = ({ isMain, children }: { isMain: boolean; children: ReactNode }) =>
  isMain && Platform.OS === 'android' ? <AboveKeyboard>{children}</AboveKeyboard> : children;

/** While the keyboard is there, the page in front ends above it, with its footer, and can be scrolled to its end. */
function AboveKeyboard({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  // A page can open while the keyboard is already there: that is not told once more.
  const keyboardTop = useSyncExternalStore(followKeyboard, findKeyboardTop);
  const [bottom, setBottom] = useState(0);
  const isCovered = isInFront && keyboardTop !== undefined;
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
