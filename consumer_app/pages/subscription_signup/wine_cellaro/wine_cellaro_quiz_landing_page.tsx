import { StyleSheet, View } from 'react-native';
import { signupDrawings } from '../../../images/signup_drawings';
import { argb, separatorGrey } from '../../../shared/app_colors';
import { wineCellaroQuestions } from '../../../strings/uk/signup_questions';
import { wineCellaroTexts as texts } from '../../../strings/uk/wine_cellaro_texts';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { CoverImage } from '../../../widgets/pictures/cover_image';
import { Drawing } from '../../../widgets/pictures/drawing';
import { Faqs } from '../../../widgets/subscription_signup/faqs';
import { HowWineCellaroWorks } from '../../../widgets/subscription_signup/how_wine_cellaro_works';
import { JoinOrViewBar } from '../../../widgets/subscription_signup/join_or_view_bar';
import { LampPoints } from '../../../widgets/subscription_signup/points';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { useHeaderPicture } from '../../../widgets/subscription_signup/use_header_picture';
import { BarPage } from '../../../widgets/ui_library/page/bar_page';
import { PaddedElement } from '../../../widgets/ui_library/page/padded_element';
import { FetchingIndicator } from '../../../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../../../widgets/ui_library/text/app_text';

/** Presents Wine Cellaro. Leads to the quiz, or to the subscription if the customer has already joined. */
export function WineCellaroQuizLandingPage() {
  usePageAnalytics({ pageName: 'wine_cellaro_quiz_landing' });
  return (
    <BarPage title={texts.title} isPadded={false} footer={<JoinOrViewBar />}>
      <Masthead />
      <PaddedElement style={styles.introduction}>
        <View style={styles.logo}>
          <Drawing picture={signupDrawings.logo} label={texts.logo} />
        </View>
        <AppText role="headlineMedium" isHeading>
          {texts.heading}
        </AppText>
        <AppText>{texts.introduction}</AppText>
      </PaddedElement>
      <PaddedElement style={styles.sections}>
        <View style={styles.perks}>
          <AppText role="displaySmall" isHeading>
            {texts.promise}
          </AppText>
          <AppText role="titleSmall">{texts.effortless}</AppText>
          <LampPoints points={texts.perks} />
        </View>
        <HowWineCellaroWorks />
      </PaddedElement>
      <Faqs title={texts.questions} questions={wineCellaroQuestions} />
    </BarPage>
  );
}

function Masthead() {
  const picture = signupPictures.wineCellaro();
  const isReady = useHeaderPicture(picture);
  return (
    <View style={styles.masthead}>
      {isReady ? <CoverImage url={picture} /> : <FetchingIndicator />}
      <View style={styles.shade} />
    </View>
  );
}

const styles = StyleSheet.create({
  masthead: { height: 280 },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 56,
    backgroundImage: `linear-gradient(${argb(0x00eaeaea)}, ${separatorGrey})`,
  },
  introduction: { gap: 16, paddingBottom: 24, backgroundColor: separatorGrey },
  // Half of the logo overlaps the picture.
  logo: { marginTop: -28 },
  sections: { paddingTop: 32, gap: 40 },
  perks: { gap: 20 },
});
