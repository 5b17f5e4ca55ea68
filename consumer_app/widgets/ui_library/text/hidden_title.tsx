import { StyleSheet } from 'react-native';
import { AppText } from './app_text';

/** The title of a page that doesn't show one. Only screen readers read it. */
export const HiddenTitle = ({ children }: { children: string }) => (
  <AppText isTitle numberOfLines={1} style={styles.hidden}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, color: 'transparent' },
});
