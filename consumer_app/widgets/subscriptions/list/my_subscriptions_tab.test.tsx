import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SubscriptionEventFetch } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import { pageRoute } from '../../../shared/navigation/page_route';
import { ProviderContainer, ProviderScope } from '../../../shared/provider_container';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import type { ResponseOrHandler } from '../../../testing/back_end';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { textOnScreen } from '../../../testing/text_on_screen';
import { AppNavigation } from '../../navigation/app_navigation';
import { MySubscriptionsTab } from './my_subscriptions_tab';

afterEach(() => endLifetime('customer'));

/** Signs in a customer of the local back end, and opens their subscriptions. */
async function open(name: string, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses, { emailAddress: `${name}@example.com` });
  await render(
    <ProviderScope container={new ProviderContainer()}>
      <SafeAreaProvider>
        <AppNavigation first={pageRoute('subscriptions', async () => MySubscriptionsTab)} />
      </SafeAreaProvider>
    </ProviderScope>,
  );
  await settle();
  return shop;
}

const dates = () => textOnScreen().filter((text) => text.startsWith('Next case'));

/** Returns the headings, the customer's subscriptions (in parentheses) and the offers on the screen. */
const screenSummary = () =>
  textOnScreen().flatMap((text) => {
    const [, subscription, offer] = /^(?:View (.+)|Learn more about (.+))$/.exec(text) ?? [];
    if (subscription) return `(${subscription})`;
    return offer ?? /^(My .*|New ways to subscribe|Take the quiz)$/.exec(text)?.[0] ?? [];
  });

const [sorvin, newWays] = ['My Sorvin account', 'New ways to subscribe'];
const [wheel, quiz] = ['My wine profile', 'Take the quiz'];

test.each([
  [
    'a member with a subscription',
    'margaret.pell',
    ['(Vellara)', wheel, sorvin, newWays, 'Stelvo', 'Wine Cellaro', 'Wine Clubs'],
  ],
  [
    'a member without a subscription',
    'oliver.brandt',
    ['Stelvo', 'Wine Cellaro', 'Vellara', 'Wine Clubs', quiz, sorvin],
  ],
  ["a subscriber who isn't a member", 'priya.nair', ['(Wine Cellaro)', wheel]],
  ['a new customer', 'daniel.okafor', ['Stelvo', 'Wine Cellaro', 'Vellara', 'Wine Clubs', quiz]],
])('shows the subscriptions and offers for %s', async (_, name, expected) => {
  await open(name);
  expect(screenSummary()).toEqual(['My subscriptions', ...expected]);
});

test('shows a different text on the card of an offer if the customer already has that subscription', async () => {
  await open('emma.harding');
  expect(textOnScreen().join()).toMatch(/Stelvo,We're always adding.*Clubs for all occasions/);
  expect(dates()).toHaveLength(6);
});

const list = 'GET account/subscriptions';
const nextCase = 'GET v2/account/subscriptions/882001/wines';

test('reloads the subscriptions after a tap on the error, and keeps them if a later load fails', async () => {
  const { responses } = await open('margaret.pell', { [list]: noResponse, [nextCase]: noResponse });
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  delete responses[list];
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(screenSummary()[1]).toBe('(Vellara)');
  expect(dates()).toEqual([]);

  delete responses[nextCase];
  await act(() => SubscriptionBloc.instance().emitEvent(new SubscriptionEventFetch()));
  await settle();
  expect(dates()).toHaveLength(1);

  responses[list] = responses[nextCase] = noResponse;
  await act(() => SubscriptionBloc.instance().emitEvent(new SubscriptionEventFetch()));
  await settle();
  expect(dates()).toHaveLength(1);
  expect(screen.queryByText(/tap to refresh/)).toBeNull();
});
