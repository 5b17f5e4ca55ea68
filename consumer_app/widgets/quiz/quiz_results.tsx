import type { ReactNode } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import type { WineProfile } from '../../model/wine_profile/wine_profile';
import { HeapService } from '../../services/heap_service';
import { brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { quizResultsTexts as texts } from '../../strings/uk/quiz_results_texts';
import { wineCellaroQuestions } from '../../strings/uk/signup_questions';
import { signupTexts } from '../../strings/uk/signup_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { Faqs } from '../subscription_signup/faqs';
import { WineCellaroHeader } from '../subscription_signup/subscription_header';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';
import { WineWheel } from '../wine_wheel/wine_wheel';
import { wheelWidth } from '../wine_wheel/wheel_geometry';
import { SplitBreakdown } from './split_breakdown';

/** The result of the taste quiz, and the next step towards a subscription. */
export function QuizResults({
  taste,
  wineProfile,
  nextStepButton,
  onRetake,
}: {
  taste: FlatProfile;
  wineProfile: WineProfile | undefined;
  /** The button that opens the next page. */
  nextStepButton: ReactNode;
  onRetake: () => void;
}) {
  const name = useProvider(customerProvider)?.firstName ?? '';
  const paddingHorizontal = useHorizontalPagePadding();
  const retake = () => {
    HeapService.instance().track('retake_wine_profile_quiz');
    onRetake();
  };
  return (
    <>
      <WineCellaroHeader title={texts.yourWineProfile} subtitle={texts.thanks} />
      <View style={[styles.section, { paddingHorizontal }]}>
        <SplitBreakdown taste={taste} />
      </View>
      <View style={{ paddingHorizontal }}>
        <Separator />
        <SectionExpansionTile title={texts.yourWineProfile} margin={styles.flush}>
          <AppText>{texts.explore}</AppText>
          <Wheel wineProfile={wineProfile} />
        </SectionExpansionTile>
        <Separator />
      </View>
      <View style={[styles.section, { paddingHorizontal }]}>
        <View style={styles.step}>
          <AppText role="labelSmall" style={styles.label}>
            {texts.nextStep}
          </AppText>
          <AppText role="displaySmall" isHeading>
            {fill(texts.ready, { name })}
          </AppText>
        </View>
        <AppText>{texts.justTellUs}</AppText>
        {nextStepButton}
        <View style={styles.centred}>
          <TextLink text={texts.retake} style={styles.bold} onTap={retake} />
        </View>
      </View>
      <Faqs title={signupTexts.questions} questions={wineCellaroQuestions} />
    </>
  );
}

/** Shows the customer's taste as a wine wheel. As large as the page allows, up to 80% of the wheel's full size. */
function Wheel({ wineProfile }: { wineProfile: WineProfile | undefined }) {
  const { width } = useWindowDimensions();
  const availableWidth = width - 2 * useHorizontalPagePadding();
  return (
    <View style={styles.centred}>
      <WineWheel
        wineProfile={wineProfile}
        size={Math.min(0.8, availableWidth / wheelWidth)}
        showExamples
      />
    </View>
  );
}

const centred = { alignItems: 'center' } as const;

const styles = StyleSheet.create({
  centred,
  section: { gap: 16, paddingVertical: 24 },
  flush: { marginHorizontal: 0 },
  step: { gap: 8 },
  label: { color: brandBlue, letterSpacing: 1.67 },
  bold: { fontFamily: fonts.montserratBold },
});
