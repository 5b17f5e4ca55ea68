import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

/**
 * A page that ends above the keyboard, with a bar that must stay in sight. Android does so for every page. What scrolls
 * in it leaves out its own `automaticallyAdjustKeyboardInsets`, or the field would end up behind the bar.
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
