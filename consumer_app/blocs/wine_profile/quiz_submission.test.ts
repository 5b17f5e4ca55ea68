import { seedTastes } from '../../../local_backend/shop/seed/tastes.ts';
import { StylePreference } from '../../model/wine_profile/preferences';
import { QuizKey, QuizType } from '../../model/wine_profile/quiz';
import { WineStyle } from '../../model/wine_profile/wine_style';
import { preferences } from '../../platform/preferences.fake';
import { endLifetime } from '../../shared/singletons';
import { flagsSet, settled, statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { openQuizBloc, savedAnswers } from '../../testing/open_quiz_bloc';
import { EventState } from '../event_state';
import {
  WineProfileEventFetchProfile,
  WineProfileEventFetchQuiz,
} from '../events/bloc_wine_profile_event';
import { WineProfileBloc } from '../wine_profile_bloc';

const { editProfile, wineCellaroSignupProfile, wineCellaroSignupSettings } = QuizType;

beforeEach(() => preferences.reset());
afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

const everyAnswer = {
  expertLevel: 'I ask friends or staff for recommendations',
  bottlesPerWeek: '2 bottles per week',
  usualSpend: 'About £10',
  specialSpend: 'Over £15',
  adventurous: 'I stick to what I know',
  red: 'Love it',
  redBig: 'Love it',
  redSmooth: 'Like it',
  redFruity: 'Hate it',
  redVariant: 'Old World all the way',
  rose: 'Like it',
  roseVariant: 'The juicier the better',
  white: 'Like it',
  whiteCrisp: "I'm not sure",
  whiteFruity: 'Like it',
  whiteRich: 'Hate it',
  whiteSweet: 'Love it',
  whiteVariant: 'I like wines from all over',
  sparkling: 'Love it',
  sparklingVariant: 'Prosecco only for me',
  dessertFortified: 'Like it',
  dessertFortifiedVariant: 'I like both!',
};

// The profile that results from `everyAnswer`. The two scores of each style are for its classic and its modern variant.
const completeProfile = {
  expertLevel: 'MEDIUM',
  bottlesPerWeek: 'LOW',
  spendEveryDay: 'MEDIUM',
  spendSpecial: 'HIGH',
  adventurous: false,
  RED_BIG: '2 2',
  RED_SMOOTH: '2 1',
  RED_FRUITY: '0 -1',
  ROSE: '1 2',
  WHITE_CRISP: '0 0',
  WHITE_FRUITY: '1 1',
  WHITE_RICH: '-1 -1',
  WHITE_SWEET: '2 2',
  SPARKLING: '2 2',
  DESSERT_FORTIFIED: '1 1',
};

const emma = {
  email: 'emma.harding@example.com',
  stored: profileValues(JSON.stringify(seedTastes['emma-harding'])),
};
const daniel = { email: 'daniel.okafor@example.com', stored: {} };
const hatedReds = { RED_BIG: '-1 -1', RED_FRUITY: '-1 -1', RED_SMOOTH: '-1 -1' };
const unsureWhites = {
  WHITE_CRISP: '0 0',
  WHITE_FRUITY: '0 0',
  WHITE_RICH: '0 0',
  WHITE_SWEET: '0 0',
};

/** Returns the values of a profile, without those that are null. */
function profileValues(json: string): Record<string, unknown> {
  const { wineProfile, ...rest } = JSON.parse(json);
  const groups = Object.values(wineProfile ?? {}).filter((group) => group !== null);
  const scores = groups
    .flatMap((group) => Object.entries(group as Record<string, Record<string, number>>))
    .map(([style, score]) => [style, score && `${score.CLASSIC} ${score.MODERN}`]);
  const all = { ...rest, ...Object.fromEntries(scores) };
  return Object.fromEntries(Object.entries(all).filter(([, value]) => value !== null));
}

test.each([
  ['every answer', emma, everyAnswer, completeProfile],
  ['no answers', emma, {}, {}],
  ['one style', emma, { redBig: 'Like it' }, { RED_BIG: '1 1' }],
  ['an answer that the profile already has', emma, { redSmooth: 'Love it' }, {}],
  [
    '"Hate it" for reds and "not sure" for whites',
    emma,
    { red: 'Hate it', white: "I'm not sure" },
    {
      ...hatedReds,
      ...unsureWhites,
    },
  ],
  [
    'only the price of a special bottle',
    emma,
    { specialSpend: 'About £8' },
    { spendSpecial: 'LOW' },
  ],
  ['no expert level', emma, { expertLevel: 'None of the above' }, { expertLevel: undefined }],
  ['every answer of a first quiz', daniel, everyAnswer, completeProfile],
  ['one answer of a first quiz', daniel, { rose: 'Love it' }, { ROSE: '2 2' }],
])(
  'adds the quiz answers to the stored profile: %s',
  async (_, { email, stored }, answers, changes) => {
    let sent = '';
    const shop = await localShop({}, { emailAddress: email });
    shop.responses['POST taster/profile'] = (request) => {
      sent = String(request.body);
      return shop.ownResponse(request);
    };
    const quiz = await openQuizBloc(editProfile);
    await quiz.answerQuestions(answers);
    expect((await quiz.finish()).map(flagsSet).at(-1)).toContain('nextPage');
    expect(profileValues(sent)).toEqual({ ...stored, ...changes });
    const clearsUnknown = email === daniel.email && sent.includes('null');
    expect(clearsUnknown).toBe(false);
    expect(savedAnswers()).toEqual([]);
  },
);

test('replaces the whole profile after the quiz about taste, but only the answered values after the quiz about settings', async () => {
  const { shop } = await localShop();
  const profile = () => profileValues(JSON.stringify(shop.shop.customers[0]!.taste));
  const taste = await openQuizBloc(wineCellaroSignupProfile);
  await taste.answerQuestions({ rose: 'Love it' });
  await taste.finish();
  expect(profile()).toEqual({
    adventurous: true,
    expertLevel: 'LOW',
    ...unsureWhites,
    RED_BIG: '0 0',
    RED_FRUITY: '0 0',
    RED_SMOOTH: '0 0',
    ROSE: '2 2',
    SPARKLING: '0 0',
    DESSERT_FORTIFIED: '0 0',
  });

  const before = profile();
  const settings = await openQuizBloc(wineCellaroSignupSettings);
  await settings.answerQuestions(everyAnswer);
  await settings.finish('This quiz asks for no such text');
  expect(profile()).toEqual({
    ...before,
    adventurous: false,
    bottlesPerWeek: 'LOW',
    spendEveryDay: 'MEDIUM',
  });
  // The answers stay on the device until the sign-up, because the customer can return to the quiz before that.
  expect(savedAnswers()).not.toEqual([]);
});

const pollCall = 'POST poll/code/Wine%20Profile%20Sign%20Up%20Quiz/submit';
const readCall = 'GET taster/profile';
const saveCall = 'POST taster/profile';

test('keeps profile values that were changed on the website during the quiz', async () => {
  const { onWebsite, shop } = await localShop();
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  await onWebsite({ taste: { spendSpecial: 'LOW', colourPreference: 'RED' } });
  await quiz.finish();
  const changes = { spendSpecial: 'LOW', colourPreference: 'RED', ROSE: '2 2' };
  expect(profileValues(JSON.stringify(shop.shop.customers[0]!.taste))).toEqual({
    ...emma.stored,
    ...changes,
  });
});

test("sends the customer's text only once, even after a double tap or a failure to save the profile", async () => {
  const { responses, calls } = await localShop({ [saveCall]: { status: 500 } });
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  calls.length = 0;
  void quiz.finish('No oak, please');
  const states = await quiz.finish('No oak, please');
  expect(states.at(-1)?.completeQuiz).toBe(EventState.failure);
  expect(calls).toEqual([pollCall, readCall, saveCall]);

  delete responses[saveCall];
  await quiz.finish('No oak, please');
  expect(calls).toEqual([pollCall, readCall, saveCall, readCall, saveCall, readCall]);
});

test.each([editProfile, wineCellaroSignupSettings])(
  'finishes the quiz if the response is lost and the back end saves the profile 8 s later (quiz: %s)',
  async (quizType) => {
    const { control } = await localShop();
    for (const method of ['POST', 'PATCH']) {
      await control('fault', { method, path: 'taster/profile', fault: 'late', value: 8_000 });
    }
    const quiz = await openQuizBloc(quizType);
    await quiz.answerQuestions({ rose: 'Love it', bottlesPerWeek: '2 bottles per week' });
    jest.useFakeTimers();
    const states = await quiz.finish();
    expect(states.at(-1)?.completeQuiz).toBe(EventState.success);
  },
);

test("reopens the quiz at its last question, with the customer's text, if the text could not be sent", async () => {
  const { responses } = await localShop({ [pollCall]: { status: 500 } });
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  await quiz.finish('No oak, please');
  quiz.bloc.dispose();

  delete responses[pollCall];
  const reopened = await openQuizBloc(editProfile);
  expect(reopened.path().at(-1)).toBe('profilePoll');
  expect(reopened.bloc.flatProfile?.quiz?.answerTo(QuizKey.profilePoll)).toBe('No oak, please');
});

test('updates the profile on other pages, even if the quiz was closed before its results were saved', async () => {
  const { holdResponses } = await localShop();
  const sharedBloc = WineProfileBloc.instance();
  await statesAfter(sharedBloc, new WineProfileEventFetchProfile(false));
  const roseScore = () =>
    sharedBloc.currentState?.profile?.wineProfile?.averageScoreForStyle(WineStyle.Rose);
  expect(roseScore()).toBe(1);

  const release = holdResponses(saveCall);
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  await quiz.finish();
  quiz.bloc.dispose();
  await release(0);
  await settled();
  expect(roseScore()).toBe(2);
});

test('resends the profile on "Retry", even after the quiz was closed', async () => {
  const { responses, calls, holdResponses } = await localShop({ [saveCall]: { status: 500 } });
  const release = holdResponses(saveCall);
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  await quiz.finish();
  quiz.bloc.dispose();
  await release(0);

  delete responses[saveCall];
  calls.length = 0;
  await quiz.finish();
  expect(calls).toEqual([readCall, saveCall, readCall]);
});

test("reopens the quiz with the customer's latest answers, even if these are still being saved", async () => {
  const { holdResponses } = await localShop();
  const quiz = await openQuizBloc(editProfile);
  await quiz.answerQuestions({ rose: 'Love it' });
  const releaseStore = holdResponses(saveCall);
  await quiz.finish();
  quiz.bloc.dispose();

  const releaseProfile = holdResponses(readCall);
  const reopened = new WineProfileBloc();
  reopened.emitEvent(new WineProfileEventFetchQuiz(editProfile));
  await settled();
  await releaseStore(0);
  await releaseProfile(0);
  expect(reopened.flatProfile?.quiz?.answerTo(QuizKey.rose)).toBe(StylePreference.love);
  await releaseProfile(1);
});
