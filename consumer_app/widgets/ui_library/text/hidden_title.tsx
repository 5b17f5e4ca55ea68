import { StyleSheet } from 'react-native';
import { AppText } from './app_text';

/** For pages without a visible title: screen readers still read it. */
export const HiddenTitle = ({ children }: { children: string }) => (
  <AppText isTitle numberOfLines={1} style={styles.hidden}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, color: 'transparent' },
});
