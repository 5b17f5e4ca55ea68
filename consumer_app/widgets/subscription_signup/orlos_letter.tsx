import { StyleSheet, View } from 'react-native';
import { useProvider } from '../../shared/provider_container';
import { vellaraLetter as texts } from '../../strings/uk/vellara_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { AppText } from '../ui_library/text/app_text';
import { TickPoints } from './points';
import { signupPictures } from './signup_pictures';
import { TallPicture } from './tall_picture';
import { UpsellSignature } from './upsell_signature';

const Paragraphs = ({ texts: paragraphs }: { texts: readonly string[] }) => (
  <View style={styles.paragraphs}>
    {paragraphs.map((paragraph) => (
      <AppText key={paragraph}>{paragraph}</AppText>
    ))}
  </View>
);

/** A letter with reasons to join Vellara. */
export function OrlosLetter() {
  const name = useProvider(customerProvider)?.firstName ?? '';
  return (
    <View style={styles.letter}>
      <AppText role="displaySmall" isHeading>
        {fill(texts.greeting, { name })}
      </AppText>
      <Paragraphs texts={texts.aboutOrlo} />
      <AppText role="titleSmall">{texts.whatIsFine}</AppText>
      <TickPoints points={texts.fineWines} />
      <Paragraphs texts={texts.closing} />
      <View style={styles.signature}>
        <UpsellSignature />
        <TallPicture url={signupPictures.orlo()} height={114} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  letter: { gap: 24 },
  paragraphs: { gap: 16 },
  signature: { flexDirection: 'row', gap: 16 },
});
