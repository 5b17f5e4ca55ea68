import { StyleSheet, View } from 'react-native';
import { signupDrawings } from '../../images/signup_drawings';
import { vellaraLetter } from '../../strings/uk/vellara_texts';
import { AppText } from '../ui_library/text/app_text';
import { Drawing } from './drawing';

/** Orlo signs his letters. */
export const UpsellSignature = () => (
  <View style={styles.signature}>
    <Drawing picture={signupDrawings.signature} />
    <AppText role="titleSmall">{vellaraLetter.signature}</AppText>
  </View>
);

const styles = StyleSheet.create({ signature: { alignItems: 'flex-start', gap: 16 } });
