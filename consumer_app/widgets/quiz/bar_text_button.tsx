import { StyleSheet } from 'react-native';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AppText } from '../ui_library/text/app_text';

/** A text button in the title bar of the quiz. */
export const BarTextButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <PressableSurface role="button" onPress={onPress} style={styles.word}>
    <AppText style={styles.text}>{text}</AppText>
  </PressableSurface>
);

const styles = StyleSheet.create({
  word: { minWidth: 48, minHeight: 48, paddingHorizontal: 16, justifyContent: 'center' },
  text: { color: 'black' },
});
