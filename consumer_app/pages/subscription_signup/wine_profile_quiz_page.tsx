import { useEffect, useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScrollView } from 'react-native';
import { EventState } from '../../blocs/event_state';
import {
  WineProfileEventFetchQuiz,
  WineProfileEventSavePollAnswer,
  WineProfileEventSkipQuestion,
  WineProfileEventSubmitAnswer,
} from '../../blocs/events/bloc_wine_profile_event';
import { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { QuizKey, QuizType } from '../../model/wine_profile/quiz';
import { AuthService } from '../../services/auth_service';
import { HeapService } from '../../services/heap_service';
import { QuizService } from '../../services/quiz_service';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import type { Closable } from '../../shared/navigation/page_route';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { useNavigator } from '../../widgets/navigation/page_context';
import { usePageAnalytics } from '../../widgets/navigation/page_analytics';
import { BarTextButton } from '../../widgets/quiz/bar_text_button';
import { FinishQuizButton } from '../../widgets/quiz/finish_quiz_button';
import { PollField } from '../../widgets/quiz/poll_field';
import { ProgressBar } from '../../widgets/quiz/progress_bar';
import { QuestionHeightProbe } from '../../widgets/quiz/question_height_probe';
import type { MeasuredHeight } from '../../widgets/quiz/question_height_probe';
import { QuestionPager } from '../../widgets/quiz/question_pager';
import { QuizBackground } from '../../widgets/quiz/quiz_background';
import { QuizQuestionContainer, isLastQuestion } from '../../widgets/quiz/quiz_question_container';
import { useNextPage } from '../../widgets/quiz/use_next_page';
import { useQuestionPaging } from '../../widgets/quiz/use_question_paging';
import { WineCellaroSettingsQuizEnd } from '../../widgets/quiz/wine_cellaro_settings_quiz_end';
import { signupPictures } from '../../widgets/subscription_signup/signup_pictures';
import { useHeaderPicture } from '../../widgets/subscription_signup/use_header_picture';
import { ErrorText } from '../../widgets/ui_library/messages/error_text';
import { KeyboardAvoidingPage } from '../../widgets/ui_library/page/keyboard_avoiding_page';
import { CustomAppBar } from '../../widgets/ui_library/page/custom_app_bar';
import { PageScrollView } from '../../widgets/ui_library/page/page_scroll';
import { FetchingIndicator } from '../../widgets/ui_library/progress/fetching_indicator';

/**
 * Shows the questions of a quiz one by one. At the end, opens the next page of the sign-up, or closes with `true` if
 * the quiz is `QuizType.editProfile`.
 */
export function WineProfileQuizPage({
  quizType,
  close,
}: { quizType: QuizType } & Closable<boolean>) {
  usePageAnalytics({ pageName: 'wine_profile_quiz' });
  const properties = () => ({ quiz_type: quizType });
  useEffect(
    () =>
      HeapService.instance().track('wine_profile_quiz_start', {
        properties: () => ({ quiz_type: quizType }),
      }),
    [quizType],
  );
  const navigator = useNavigator();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollTo = (y: number) => scrollView.current?.scrollTo({ y, animated: true });

  const bloc = useOwnedBloc(
    () => new WineProfileBloc(),
    () => new WineProfileEventFetchQuiz(quizType),
  );
  const { state } = useBlocState(bloc);
  const paging = useQuestionPaging(bloc, () => scrollTo(0));
  const { settledQuestion, currentQuestion } = paging;
  const background = signupPictures.quiz();
  const isBackgroundReady = useHeaderPicture(background);
  const [measured, setMeasured] = useState<MeasuredHeight>();
  const [typedAnswer, setTypedAnswer] = useState<string>();
  const pollAnswer = typedAnswer ?? state?.flatProfile?.quiz?.answerTo(QuizKey.profilePoll) ?? '';
  // Only used to measure the questions' height, without waiting for the bloc to load them.
  const [questions] = useState(() =>
    QuizService.instance().buildQuizQuestions(quizType, AuthService.instance().customer?.firstName),
  );

  useNextPage(bloc, quizType, { onEdited: () => close(true), onRetake: paging.startAgain });

  const savePollAnswer = (text: string) => {
    setTypedAnswer(text);
    bloc.emitEvent(new WineProfileEventSavePollAnswer(text, quizType));
  };
  const finishLater = () => {
    HeapService.instance().track('exit_profile_quiz', { properties });
    navigator.popToFirst();
  };
  const skip = () =>
    paging.runUnlessBusy(() => bloc.emitEvent(new WineProfileEventSkipQuestion(quizType)));

  const isSettingsQuiz = quizType === QuizType.wineCellaroSignupSettings;
  const isAtEnd = settledQuestion !== undefined && isLastQuestion(settledQuestion);
  const hasFailed = state?.fetchQuiz === EventState.failure;

  return (
    <KeyboardAvoidingPage>
      <QuizBackground picture={background} />
      <CustomAppBar
        title={isSettingsQuiz ? quizTexts.settingsQuiz : quizTexts.profileQuiz}
        leading={
          paging.canGoBack ? (
            <BarTextButton text={quizTexts.previous} onPress={paging.goBack} />
          ) : undefined
        }
        actionBuilder={() =>
          settledQuestion &&
          !isAtEnd &&
          !isSettingsQuiz && <BarTextButton text={quizTexts.skip} onPress={skip} />
        }
      />
      {currentQuestion && <ProgressBar wineProfileBloc={bloc} />}
      <PageScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        // Don't let iOS add space for the keyboard: `KeyboardAvoidingPage` already ends above it.
        automaticallyAdjustKeyboardInsets={false}
        contentContainerStyle={styles.content}
      >
        <QuestionHeightProbe questions={questions} measured={measured} onMeasured={setMeasured} />
        {hasFailed ? (
          <ErrorText onTap={() => bloc.emitEvent(new WineProfileEventFetchQuiz(quizType))} />
        ) : currentQuestion && isBackgroundReady ? (
          <QuestionPager
            currentQuestion={currentQuestion}
            minHeight={measured?.height}
            onTransitionEnd={paging.onTransitionEnd}
          >
            {(question, headingRef) => (
              <QuizQuestionContainer
                question={question}
                headingRef={headingRef}
                onAnswer={(answer) =>
                  paging.runUnlessBusy(() =>
                    bloc.emitEvent(new WineProfileEventSubmitAnswer(question, answer, quizType)),
                  )
                }
                onFinishLater={finishLater}
              >
                {question.key === QuizKey.profilePoll && (
                  <PollField
                    value={pollAnswer}
                    onChangeText={savePollAnswer}
                    editable={!paging.isEnding}
                  />
                )}
                {question.key === QuizKey.settingsQuizEnd && (
                  <WineCellaroSettingsQuizEnd bloc={bloc} />
                )}
              </QuizQuestionContainer>
            )}
          </QuestionPager>
        ) : (
          <FetchingIndicator />
        )}
      </PageScrollView>
      {isAtEnd && (
        <FinishQuizButton
          bloc={bloc}
          quizType={quizType}
          pollAnswer={pollAnswer}
          isEnding={paging.isEnding}
        />
      )}
    </KeyboardAvoidingPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 32 },
});
