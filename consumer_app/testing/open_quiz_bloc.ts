import {
  WineProfileEventCompleteQuiz,
  WineProfileEventFetchQuiz,
  WineProfileEventSkipQuestion,
  WineProfileEventSubmitAnswer,
} from '../blocs/events/bloc_wine_profile_event';
import { WineProfileBloc } from '../blocs/wine_profile_bloc';
import type { QuizQuestion, QuizType } from '../model/wine_profile/quiz';
import { preferences } from '../platform/preferences.fake';
import { customerPreferences } from '../services/auth/customer_preferences';
import { settled, statesAfter } from './bloc_states';

const nameOf = ({ key }: QuizQuestion) => key.replace('QuizKey.', '');

/** Returns the preference keys of the quiz answers stored on the device. */
export const savedAnswers = () =>
  [...preferences.entries.keys()].filter((key) => key.startsWith(customerPreferences.quizAnswers));

/** Opens a quiz. Returns functions to answer questions by the texts on the buttons. */
export async function openQuizBloc(quizType: QuizType) {
  const bloc = new WineProfileBloc();
  bloc.emitEvent(new WineProfileEventFetchQuiz(quizType));
  await settled();
  const quiz = () => bloc.flatProfile!.quiz!;
  const currentQuestion = () => quiz().currentQuestion!;

  const answerWith = (text: string, question = currentQuestion()) => {
    const answer = question.answers.find((each) => each.text === text);
    if (!answer) throw new Error(`${nameOf(question)} has no answer "${text}"`);
    return new WineProfileEventSubmitAnswer(question, answer, quizType);
  };
  return {
    bloc,
    answerWith,
    path: () => quiz().activeQuizQuestions.map(nameOf),
    answer: (text: string) => statesAfter(bloc, answerWith(text)),
    skip: () => statesAfter(bloc, new WineProfileEventSkipQuestion(quizType)),
    finish: (pollAnswer = '') =>
      statesAfter(bloc, new WineProfileEventCompleteQuiz('Anything else?', pollAnswer, quizType)),

    /**
     * Answers or skips each question until one has no buttons. `answers` maps the names of questions to the texts of
     * the buttons to press. Questions that it doesn't contain are skipped.
     */
    async answerQuestions(answers: Record<string, string>) {
      while (currentQuestion().answers.length > 0) {
        const text = answers[nameOf(currentQuestion())];
        bloc.emitEvent(
          text === undefined ? new WineProfileEventSkipQuestion(quizType) : answerWith(text),
        );
        await settled();
      }
    },
  };
}
