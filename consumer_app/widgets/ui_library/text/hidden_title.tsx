import { StyleSheet } from 'react-native';
import { AppText } from './app_text';

/** For a page whose design has no title: screen readers still say where they are. */
export const HiddenTitle = ({ children }: { children: string }) => (
  <AppText isTitle numberOfLines={1} style={styles.hidden}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, color: 'transparent' },
});
