import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { argb } from '../../shared/app_colors';
import { vellaraTexts as texts } from '../../strings/uk/vellara_texts';
import { CoverImage } from '../pictures/cover_image';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { vellaraNavy } from './subscription_header';
import { scrim } from '../pictures/scrim';

/** The invitation to join Vellara, on top of a picture. */
export function VellaraMasthead({ picture }: { picture: string }) {
  return (
    <PaddedElement style={styles.masthead}>
      <View style={styles.picture}>
        <CoverImage url={picture} />
      </View>
      <View style={[StyleSheet.absoluteFill, shade]} />
      <AppText style={styles.club}>{texts.club}</AppText>
      <AppText role="displayMedium" isHeading style={styles.invitation}>
        {texts.invitation}
      </AppText>
      <AppText style={styles.join}>{texts.join}</AppText>
    </PaddedElement>
  );
}

const shade = scrim('top', vellaraNavy, [1, 1, 1, 0.9, 0.8, 0.8, 0.8, 0.6, 0.6, 0.6]);

const styles = StyleSheet.create({
  masthead: {
    minHeight: 379,
    paddingVertical: 32,
    gap: 16,
    backgroundColor: argb(0xff000000 + vellaraNavy),
  },
  picture: { ...StyleSheet.absoluteFill, top: 70 },
  club: { fontFamily: fonts.montserratBold, fontSize: 11, marginBottom: 8, color: 'white' },
  invitation: { fontFamily: fonts.montserrat, fontSize: 26, color: 'white' },
  join: { fontFamily: fonts.montserrat, fontSize: 19, lineHeight: 25, color: 'white' },
});
