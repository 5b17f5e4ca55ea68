import { QuizType } from '../../model/wine_profile/quiz';
import { preferences } from '../../platform/preferences.fake';
import { AuthService } from '../../services/auth_service';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import { settled, statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { openQuizBloc, savedAnswers } from '../../testing/open_quiz_bloc';
import { EventState } from '../event_state';
import {
  WineProfileEventAdjustSettings,
  WineProfileEventClearQuizResults,
  WineProfileEventFetchQuiz,
  WineProfileEventFirstQuestion,
  WineProfileEventPreviousQuestionTransitionFinished,
  WineProfileEventPreviousQuestionTransitionStarted,
  WineProfileEventSavePollAnswer,
} from '../events/bloc_wine_profile_event';
import { WineProfileBloc } from '../wine_profile_bloc';

const { editProfile, wineCellaroSignupProfile, wineCellaroSignupSettings } = QuizType;
const storageKey = (name: string) => `wine_profile_quiz_v1_WC_PROFILE_${name}`;

beforeEach(() => preferences.reset());
afterEach(() => {
  jest.restoreAllMocks();
  endLifetime('customer');
});

test('moves through the quiz in both directions, without questions about wines that the customer hates', async () => {
  await localShop();
  const { answer, answerWith, bloc, path, skip } = await openQuizBloc(wineCellaroSignupProfile);
  await skip();
  const doubleTap = answerWith('Love it');
  bloc.emitEvent(doubleTap);
  const states = await statesAfter(bloc, doubleTap);
  expect(path()).toEqual(['expertLevel', 'red', 'redBig']);
  expect(states.at(-1)).toMatchObject({ nextQuestion: true, progress: 3 / 19 });

  const [back] = await statesAfter(bloc, new WineProfileEventPreviousQuestionTransitionStarted());
  expect(back?.progress).toBe(2 / 19);
  await statesAfter(bloc, new WineProfileEventPreviousQuestionTransitionFinished());
  await answer('Hate it');
  expect(path()).toEqual(['expertLevel', 'red', 'rose']);

  const [first] = await statesAfter(bloc, new WineProfileEventFirstQuestion());
  expect(first?.progress).toBe(1 / 19);
  expect(path()).toEqual(['expertLevel']);
});

test.each([
  ['no answers', {}, ['expertLevel']],
  ['the first answers', { EXPERT_LEVEL: 'LOW', RED: '2' }, ['expertLevel', 'red']],
  [
    'answers with gaps',
    { RED_BIG: '0', RED_FRUITY: '1' },
    ['expertLevel', 'red', 'redBig', 'redFruity'],
  ],
  [
    'answers to questions that are now skipped',
    { RED: '-1', RED_BIG: '2', ROSE: '1' },
    ['expertLevel', 'red', 'rose'],
  ],
  ['a question that was skipped', { EXPERT_LEVEL: 'LOW', RED: '' }, ['expertLevel', 'red']],
  ['an invalid answer', { RED: 'lots' }, ['expertLevel']],
])(
  'reopens the quiz at the last question that was answered or skipped (stored on the device: %s)',
  async (_, entries, path) => {
    await localShop();
    for (const [name, text] of Object.entries(entries))
      preferences.entries.set(storageKey(name), text);
    expect((await openQuizBloc(wineCellaroSignupProfile)).path()).toEqual(path);
  },
);

test("stores the customer's text on each keystroke, and deletes it together with the stored answers", async () => {
  await localShop();
  const quiz = await openQuizBloc(wineCellaroSignupProfile);
  const { bloc } = quiz;
  await quiz.answerQuestions({ rose: 'Like it' });
  for (const text of ['N', 'No', 'No oak']) {
    bloc.emitEvent(new WineProfileEventSavePollAnswer(text, wineCellaroSignupProfile));
  }
  await settled();
  expect(preferences.entries.get(storageKey('PROFILE_POLL'))).toBe('No oak');
  expect(preferences.entries.get(storageKey('ROSE'))).toBe('1');

  const both = [wineCellaroSignupProfile, wineCellaroSignupSettings];
  await statesAfter(bloc, new WineProfileEventClearQuizResults(both));
  expect(savedAnswers()).toEqual([]);
});

test('continues the quiz when the device fails to store its answers', async () => {
  await localShop();
  jest.spyOn(preferences, 'readText').mockRejectedValue(new Error('Broken'));
  jest.spyOn(preferences, 'writeText').mockRejectedValue(new Error('Full'));
  const { answer, path } = await openQuizBloc(wineCellaroSignupProfile);
  expect((await answer('None of the above')).at(-1)?.nextQuestion).toBe(true);
  expect(path()).toEqual(['expertLevel', 'red']);
});

test('stores no answers after the customer has signed out', async () => {
  await localShop();
  const { answer } = await openQuizBloc(editProfile);
  await answer('None of the above');
  await AuthService.instance().logout();
  await answer('1 bottle per week');
  expect(savedAnswers()).toEqual([]);
});

test('starts no quiz if the profile fails to load', async () => {
  await localShop({ 'GET taster/profile': noResponse });
  const bloc = new WineProfileBloc();
  const states = await statesAfter(bloc, new WineProfileEventFetchQuiz(editProfile));
  expect(states.at(-1)).toMatchObject({ fetchQuiz: EventState.failure, flatProfile: undefined });
});

const addressesCall = 'GET customer/addresses';
const ireland = { subscriptionEligibility: { maxBottles: 10, minFrequency: 3 } };
const nowhere = { subscriptionEligibility: { subscriptionsAllowed: false } };

test.each([
  ['no address', [], [15, 2, undefined]],
  [
    'an address with limits',
    [
      { id: 1, ...nowhere },
      { id: 2, ...ireland },
    ],
    [10, 3, 2],
  ],
  ['the default address last', [{ id: 1 }, { id: 2, defaultShipping: true }], [15, 2, 2]],
  ['no address that allows subscriptions, which is an error', [{ id: 1, ...nowhere }], 'failure'],
])(
  'suggests a size, a frequency and a delivery address for the cases of a customer with %s',
  async (_, addresses, expected) => {
    await localShop({ [addressesCall]: { data: { addresses } } });
    const { answer, bloc } = await openQuizBloc(wineCellaroSignupSettings);
    await answer('2 bottles per week');
    const { fetchWineCellaroSettings, suggestedAddress } = bloc.currentState!;
    const { suggestedFrequency, suggestedQuantity } = bloc.flatProfile!;
    expect(
      fetchWineCellaroSettings === EventState.failure
        ? 'failure'
        : [suggestedQuantity, suggestedFrequency, suggestedAddress?.id],
    ).toEqual(expected);
  },
);

test('keeps the case settings that the customer has adjusted, until they change an answer on which the settings depend', async () => {
  await localShop();
  const chosen = { quantity: 8, frequency: 2, pricePointId: 7 };
  const settingsOf = ({ bloc }: Awaited<ReturnType<typeof openQuizBloc>>) => {
    const { pricePointId, suggestedFrequency, suggestedQuantity } = bloc.flatProfile!;
    return [suggestedQuantity, suggestedFrequency, pricePointId];
  };
  const first = await openQuizBloc(wineCellaroSignupSettings);
  await first.answerQuestions({
    bottlesPerWeek: '1 bottle per week',
    usualSpend: 'About £8',
    adventurous: 'I stick to what I know',
  });
  expect(settingsOf(first)).toEqual([12, 3, 5]);
  await statesAfter(first.bloc, new WineProfileEventAdjustSettings(chosen));
  expect(settingsOf(first)).toEqual([8, 2, 7]);

  const next = await openQuizBloc(wineCellaroSignupSettings);
  expect(next.path().at(-1)).toBe('settingsQuizEnd');
  const goBack = () =>
    statesAfter(next.bloc, new WineProfileEventPreviousQuestionTransitionFinished());
  await goBack();
  await next.answer('I stick to what I know');
  expect(settingsOf(next)).toEqual([8, 2, 7]);

  await statesAfter(next.bloc, new WineProfileEventFirstQuestion());
  await next.answer('2 bottles per week');
  expect(settingsOf(next)).toEqual([15, 2, 5]);
  const last = await openQuizBloc(wineCellaroSignupSettings);
  expect(last.path().at(-1)).toBe('adventurous');
});
