import { StyleSheet, View } from 'react-native';
import { AppText } from '../text/app_text';
import { useVoiceOver } from './use_voice_over';

/** Announces a text to screen readers whenever it changes. Invisible on the screen. */
export function Announcement({ text }: { text: string }) {
  useVoiceOver(text);
  return (
    <View aria-live="polite" style={styles.hidden}>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  text: { color: 'transparent' },
});
