import { StyleSheet, View } from 'react-native';
import { signupDrawings } from '../../images/signup_drawings';
import { vellaraLetter } from '../../strings/uk/vellara_texts';
import { AppText } from '../ui_library/text/app_text';
import { Drawing } from '../pictures/drawing';

/**
 * The signature below a letter. Defaults to the name and handwriting of Orlo, the shop's wine director. If `name` is
 * set, shows only that name.
 */
export const UpsellSignature = ({ name }: { name?: string | undefined }) => (
  <View style={styles.signature}>
    {name === undefined && <Drawing picture={signupDrawings.signature} />}
    <AppText role="titleSmall">{name ?? vellaraLetter.signature}</AppText>
  </View>
);

const styles = StyleSheet.create({ signature: { alignItems: 'flex-start', gap: 16 } });
