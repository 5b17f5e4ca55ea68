import { StyleSheet, View } from 'react-native';
import type { TextStyle } from 'react-native';
import { fonts } from '../../app_theme_data';
import { argb } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { vellaraTexts } from '../../strings/uk/vellara_texts';
import { CoverImage } from '../pictures/cover_image';
import { AppText } from '../ui_library/text/app_text';
import { signupPictures } from './signup_pictures';
import { scrim } from '../pictures/scrim';

export const vellaraNavy = 0x294361;

interface SubscriptionHeaderProps {
  title: string;
  subtitle?: string | undefined;
  picture: string;
  /**
   * The colour that covers the picture, as 0xRRGGBB. On the left, behind the texts, it is opaque. On the right, the
   * picture shows through.
   */
  tint: number;
  color: string;
  titleStyle?: TextStyle;
  subtitleStyle?: TextStyle;
}

/** A page's header, with its texts on top of a tinted picture. */
function SubscriptionHeader(props: SubscriptionHeaderProps) {
  const { title, subtitle, picture, tint, color, titleStyle, subtitleStyle } = props;
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={[styles.header, { paddingHorizontal, backgroundColor: argb(0xff000000 + tint) }]}>
      <View style={StyleSheet.absoluteFill}>
        <CoverImage url={picture} />
      </View>
      <View style={[StyleSheet.absoluteFill, scrim('left', tint, [1, 1, 1, 0.9, 0.8], 50)]} />
      <AppText role="displayLarge" isHeading style={[{ color }, titleStyle]}>
        {title}
      </AppText>
      {subtitle !== undefined && (
        <AppText role="headlineMedium" style={[{ color }, subtitleStyle]}>
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

export const WineCellaroHeader = (texts: { title: string; subtitle?: string }) => (
  <SubscriptionHeader
    {...texts}
    picture={signupPictures.wineCellaro()}
    tint={0xebe1d6}
    color={argb(0xff23314e)}
  />
);

export const VellaraHeader = ({ subtitle }: { subtitle: string }) => (
  <SubscriptionHeader
    title={vellaraTexts.club}
    subtitle={subtitle}
    picture={signupPictures.vellara()}
    tint={vellaraNavy}
    color="white"
    titleStyle={styles.club}
    subtitleStyle={styles.greeting}
  />
);

const styles = StyleSheet.create({
  header: { minHeight: 126, paddingVertical: 16, justifyContent: 'center', gap: 8 },
  club: { fontSize: 11 },
  greeting: { fontFamily: fonts.montserrat, fontSize: 26 },
});
