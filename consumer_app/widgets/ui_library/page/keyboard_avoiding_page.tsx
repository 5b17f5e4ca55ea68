import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

/**
 * On iOS, keeps a page and its bottom bar above the keyboard. On Android, `PageFocusScope` does this. Scroll views
 * inside must not set `automaticallyAdjustKeyboardInsets`, or the focused field ends up behind the bar.
 */
export const KeyboardAvoidingPage = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView
    behavior={Platform.OS === 'ios' ? 'padding' : undefined}
    style={styles.page}
  >
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
