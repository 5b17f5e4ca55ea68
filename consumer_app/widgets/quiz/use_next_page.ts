import { WineProfileEventClearTempState } from '../../blocs/events/bloc_wine_profile_event';
import type { WineProfileState } from '../../blocs/states/bloc_wine_profile_state';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { QuizType } from '../../model/wine_profile/quiz';
import { signupRoutes } from '../../routes/signup_routes';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { useNavigator } from '../navigation/page_context';

/** Opens the page that follows a quiz, after the answers were sent. */
export function useNextPage(
  bloc: WineProfileBloc,
  quizType: QuizType,
  { onEdited, onRetake }: { onEdited: () => void; onRetake: () => void },
): void {
  const navigator = useNavigator();
  const openNextPage = async ({ flatProfile, subscription }: WineProfileState) => {
    if (quizType === QuizType.editProfile) onEdited();
    else if (quizType === QuizType.wineCellaroSignupSettings) {
      const suggestion = subscription && flatProfile?.suggestionFrom(subscription);
      if (suggestion) void navigator.push(signupRoutes.wineCellaroFirstCase, suggestion);
    } else if (flatProfile) {
      const page = signupRoutes.wineCellaroQuizResults;
      if (await navigator.push(page, { taste: flatProfile })) onRetake();
    }
  };
  useBlocEffect(
    bloc,
    (state) => {
      if (!state.nextPage) return;
      bloc.emitEvent(new WineProfileEventClearTempState());
      void openNextPage(state);
    },
    { replay: false },
  );
}
