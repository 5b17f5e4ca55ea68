import { EventState } from '../../../blocs/event_state';
import { WineProfileEventFetchProfile } from '../../../blocs/events/bloc_wine_profile_event';
import { WineProfileBloc } from '../../../blocs/wine_profile_bloc';
import type { FlatProfile } from '../../../model/wine_profile/flat_profile';
import { QuizType } from '../../../model/wine_profile/quiz';
import { ratedStyles } from '../../../model/wine_profile/style_questions';
import type { WineStyle } from '../../../model/wine_profile/wine_style';
import { quizRoutes } from '../../../routes/quiz_routes';
import { signupRoutes } from '../../../routes/signup_routes';
import { ownRatings } from '../../../services/quiz/rebuilt_profile';
import { useBlocState, useOwnedBloc } from '../../../shared/bloc_hooks';
import type { Closable } from '../../../shared/navigation/page_route';
import { quizResultsTexts as texts } from '../../../strings/uk/quiz_results_texts';
import { useNavigator } from '../../../widgets/navigation/page_context';
import { ReplacementPage } from '../../../widgets/navigation/replacement_page';
import { usePageAnalytics } from '../../../widgets/navigation/page_analytics';
import { QuizResults } from '../../../widgets/quiz/quiz_results';
import { signupPictures } from '../../../widgets/subscription_signup/signup_pictures';
import { useHeaderPicture } from '../../../widgets/subscription_signup/use_header_picture';
import { ButtonType } from '../../../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../../../widgets/ui_library/buttons/custom_button';
import { BarPage } from '../../../widgets/ui_library/page/bar_page';
import { BottomBar } from '../../../widgets/ui_library/page/bottom_bar';
import { LoadableView } from '../../../widgets/ui_library/page/loadable_view';
import { FetchingIndicator } from '../../../widgets/ui_library/progress/fetching_indicator';

const load = (refresh: boolean) => new WineProfileEventFetchProfile(refresh);

/** Shows which wines suit the customer. Closes with `true` if they want to retake the quiz. */
export function WineProfileQuizResultsPage({
  taste,
  close,
}: {
  /** The result of the quiz. If omitted, the stored profile is loaded. */
  taste?: FlatProfile;
} & Closable<boolean>) {
  usePageAnalytics({ pageName: 'wine_profile_quiz_results' });
  const navigator = useNavigator();
  const bloc = useOwnedBloc(() => new WineProfileBloc(), taste ? undefined : () => load(true));
  const { state } = useBlocState(bloc);
  const hasPicture = useHeaderPicture(signupPictures.wineCellaro());
  const { fetchProfile, flatProfile, profile } = state ?? {};
  const shownTaste = taste ?? flatProfile;
  const isLoading = !taste && (!state || fetchProfile === EventState.active);

  const hasRated = (style: WineStyle) => profile?.wineProfile?.ratingOf(style) !== undefined;
  if (!taste && fetchProfile === EventState.success && !ratedStyles.some(hasRated)) {
    // If the customer hasn't rated any wine style, there are no results. Open the start page of the quiz instead.
    return <ReplacementPage route={signupRoutes.wineCellaro} props={{}} />;
  }

  const nextStepButton = (
    <CustomButton
      type={ButtonType.primary}
      eventName="wine_profile_accept_results"
      onPressed={() => {
        const quizType = QuizType.wineCellaroSignupSettings;
        void navigator.push(quizRoutes.wineProfileQuiz, { quizType });
      }}
    >
      {texts.seeMyMatches}
    </CustomButton>
  );
  return (
    <BarPage
      title={texts.title}
      isPadded={false}
      footer={!isLoading && <BottomBar>{nextStepButton}</BottomBar>}
    >
      <LoadableView
        data={hasPicture ? shownTaste : undefined}
        hasFailed={fetchProfile === EventState.failure}
        skeleton={<FetchingIndicator />}
        onRetry={() => bloc.emitEvent(load(false))}
      >
        {(loadedTaste) => (
          <QuizResults
            taste={loadedTaste}
            wineProfile={taste ? ownRatings(taste) : profile?.wineProfile}
            nextStepButton={nextStepButton}
            onRetake={() => close(true)}
          />
        )}
      </LoadableView>
    </BarPage>
  );
}
