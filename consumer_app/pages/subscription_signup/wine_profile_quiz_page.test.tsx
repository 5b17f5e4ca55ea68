import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { QuizType } from '../../model/wine_profile/quiz';
import { preferences } from '../../platform/preferences.fake';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { visibleLabels } from '../../testing/press_until_closed';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../../widgets/navigation/app_navigation';
import { WineProfileQuizPage } from './wine_profile_quiz_page';

beforeEach(() => preferences.reset());
afterEach(() => {
  jest.useRealTimers();
  endLifetime('customer');
});

async function openQuiz(quizType = QuizType.editProfile) {
  const shop = await localShop();
  const page = pageRoute('test', async () => () => (
    <WineProfileQuizPage quizType={quizType} close={() => {}} />
  ));
  jest.useFakeTimers();
  await render(<AppNavigation first={page} />);
  await settle();
  return shop;
}

const button = (name: string) => screen.queryByRole('button', { name });
const tap = (name: string) => fireEvent.press(button(name)!);
const question = () => String(screen.getAllByRole('header').at(-1)!.props.children);

test('advances by only one question on a double tap on "Skip" or on an answer', async () => {
  await openQuiz();
  await tap('Skip');
  await tap('Skip');
  await settle();
  expect(question()).toMatch(/How many bottles/);

  const answer = button('3 bottles per week')!;
  await fireEvent.press(answer);
  await fireEvent.press(answer);
  await tap('Skip');
  await settle();
  expect(question()).toMatch(/usually spend/);

  await tap('Prev');
  await tap('Prev');
  await settle();
  expect(question()).toMatch(/How many bottles/);
  // The tick of a selected answer has the label "Your answer". Only one answer is selected.
  expect(screen.getAllByLabelText('Your answer')).toHaveLength(1);
  await tap('Skip');
  await settle();
  expect(question()).toMatch(/usually spend/);
});

test('shows results that match the answers, and returns to the first question on "Retake the quiz"', async () => {
  await openQuiz(QuizType.wineCellaroSignupProfile);
  const reds = ['Love it', 'Like it', 'Hate it', 'Hate it', 'Old World all the way'];
  const others = ['Hate it', 'Hate it', 'Hate it', 'Hate it'];
  for (const answer of ['None of the above', ...reds, ...others]) {
    await tap(answer);
    await settle();
  }
  await tap('See my results');
  await settle(2500);
  expect(screen.getByText(/^Plenty of/)).toHaveTextContent('Plenty of Big Reds');
  // "Old World all the way" must not change which styles the profile shows as liked.
  await tap('Your Wine Profile');
  expect(button('Big Red: liked')).toBeOnTheScreen();
  expect(button('Smooth Red: not liked')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Retake the quiz'));
  await settle();
  expect(question()).toMatch(/a starter for ten/);
  expect(button('Prev')).toBeNull();
  await tap('Skip');
  await settle();
  expect(question()).toMatch(/Do you like/);
});

test('requires an answer to each question about the subscription, and suggests a matching case size, interval and price', async () => {
  await openQuiz(QuizType.wineCellaroSignupSettings);
  for (const answer of ['2 bottles per week', 'About £12', 'I like to try new things']) {
    expect(button('Skip')).toBeNull();
    await tap(answer);
    await settle();
  }
  expect(question()).toBe('Thanks Emma!');
  expect(screen.getByText(/^Based on what/)).toHaveTextContent(
    "Based on what you've told us we think 15 bottles every 2 months costing between £12 and £15 will be perfect for you.",
  );
  await tap('See my matches');
  await settle(2500);
  expect(screen.getByText(/chosen 15 bottles in your price range of £12-£15/)).toBeOnTheScreen();
});

test('shows a spinner instead of "See my matches" from the tap until the customer returns from the next page', async () => {
  await openQuiz(QuizType.wineCellaroSignupSettings);
  for (const answer of ['2 bottles per week', 'About £12', 'I like to try new things']) {
    await tap(answer);
    await settle();
  }
  await tap('See my matches');
  await settle(2500);
  expect(visibleLabels('See my matches')).toHaveLength(0);
  await act(() => void rootNavigator.pop());
  await settle();
  expect(visibleLabels('See my matches')).toHaveLength(1);
});

test('prevents going back to an earlier question while the answers are being sent', async () => {
  const { holdResponses } = await openQuiz(QuizType.wineCellaroSignupSettings);
  for (const answer of ['2 bottles per week', 'About £12', 'I like to try new things']) {
    await tap(answer);
    await settle();
  }
  expect(button('Prev')).not.toBeNull();
  holdResponses('PATCH taster/profile');
  await tap('See my matches');
  await settle();
  expect(button('Prev')).toBeNull();
});
