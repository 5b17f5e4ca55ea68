import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { fonts } from '../../../app_theme_data';
import { SubscriptionEventFetchSignupDetails } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import { SubscriptionCode } from '../../../model/subscription/subscription_code';
import { signupRoutes } from '../../../routes/signup_routes';
import { brandBlue } from '../../../shared/app_colors';
import { useOwnedBloc, useBlocState } from '../../../shared/bloc_hooks';
import { useIsTablet } from '../../../shared/theme_context';
import { vellaraQuestions } from '../../../strings/uk/signup_questions';
import { signupTexts } from '../../../strings/uk/signup_texts';
import { vellaraTexts as texts } from '../../../strings/uk/vellara_texts';
import { fill } from '../../../shared/fill';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { Faqs } from '../../../widgets/subscription_signup/faqs';
import { OrlosLetter } from '../../../widgets/subscription_signup/orlos_letter';
import { TickPoints } from '../../../widgets/subscription_signup/points';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { useHeaderPicture } from '../../../widgets/subscription_signup/use_header_picture';
import { VellaraMasthead } from '../../../widgets/subscription_signup/vellara_masthead';
import { ButtonType } from '../../../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../../../widgets/ui_library/buttons/custom_button';
import { BarPage } from '../../../widgets/ui_library/page/bar_page';
import { BottomBar } from '../../../widgets/ui_library/page/bottom_bar';
import { PaddedElement } from '../../../widgets/ui_library/page/padded_element';
import { FetchingIndicator } from '../../../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../../../widgets/ui_library/rows/separator';
import { AppText } from '../../../widgets/ui_library/text/app_text';

/** Presents Vellara, the club for fine wines. */
export function VellaraLandingPage() {
  usePageAnalytics({ pageName: 'vellara_landing' });
  const isTablet = useIsTablet();
  const [picture] = useState(isTablet ? signupPictures.vellaraOnTablet : signupPictures.vellara);
  const isReady = useHeaderPicture(picture);
  const bloc = useOwnedBloc(
    () => new SubscriptionBloc(),
    () => new SubscriptionEventFetchSignupDetails(SubscriptionCode.Vellara),
  );
  const { state } = useBlocState(bloc);
  const isLoading = !state || state.isFetchingSignupDetails;
  const nextBatchDate = state?.subscription?.nextBatchDate;

  return (
    <BarPage
      title={texts.title}
      isPadded={false}
      footer={
        (isReady || state?.subscription) && (
          <BottomBar>
            <ContinueButton />
          </BottomBar>
        )
      }
    >
      {isReady && !isLoading ? (
        <>
          <VellaraMasthead picture={picture} />
          <PaddedElement style={styles.content}>
            <AppText style={styles.joinOur}>{texts.joinOur}</AppText>
            <AppText role="displaySmall" isHeading>
              {texts.howItWorks}
            </AppText>
            <TickPoints points={texts.points} />
            {nextBatchDate !== undefined && (
              <AppText>
                {texts.nextCase}
                <Text style={styles.bold}>{fill(texts.nextCaseDate, { date: nextBatchDate })}</Text>
              </AppText>
            )}
            <ContinueButton />
            <AppText>{texts.postscript}</AppText>
            <Separator />
            <OrlosLetter />
            <AppText>{texts.postscript}</AppText>
            <AppText role="displaySmall" isHeading style={styles.questions}>
              {signupTexts.questions}
            </AppText>
          </PaddedElement>
          <Faqs questions={vellaraQuestions} />
        </>
      ) : (
        <FetchingIndicator />
      )}
    </BarPage>
  );
}

function ContinueButton() {
  const navigator = useNavigator();
  return (
    <CustomButton
      type={ButtonType.primary}
      eventName="vellara_proceed_to_detail_conf"
      onPressed={() => void navigator.push(signupRoutes.vellaraDetailConf, {})}
    >
      {texts.countMeIn}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 24, paddingBottom: 16, gap: 24 },
  joinOur: {
    fontFamily: fonts.montserratBold,
    fontSize: 12,
    letterSpacing: 1.67,
    color: brandBlue,
  },
  bold: { fontFamily: fonts.robotoBold },
  questions: { marginTop: 16 },
});
