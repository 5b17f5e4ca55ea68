import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { subscriptionRoutes } from '../../routes/subscription_routes';
import { AuthService } from '../../services/auth_service';
import { pageRoute } from '../../shared/navigation/page_route';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { textOnScreen } from '../../testing/text_on_screen';
import { AppNavigation } from '../../widgets/navigation/app_navigation';
import { NextSubscriptionCasePage } from './next_subscription_case_page';

afterEach(() => endLifetime('customer'));

/** Opens the page of a customer's next Wine Cellaro case, as a link does. */
async function open(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses, { emailAddress: 'ravi.chandrasekaran@example.com' });
  jest.spyOn(AuthService.instance(), 'isLiveBuild', 'get').mockReturnValue(true);
  const page = () => <NextSubscriptionCasePage subscriptionCode="WINE_CELLARO" />;
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute(subscriptionRoutes.nextCase.name, async () => page)} />
    </SafeAreaProvider>,
  );
  await settle();
  return shop;
}

const press = async (name: string | RegExp, index = 0) => {
  await userEvent.press(screen.getAllByText(name)[index]!);
  await settle();
};

const nextCase = 'GET v2/account/subscriptions/881001/wines';
const swaps = 'GET account/subscriptions/881001/products/swap';

test('shows the delivery and the contents of a case, and swaps one of its bottles', async () => {
  const { responses, calls } = await open();
  const texts = textOnScreen().join('|');
  expect(texts).toMatch(/My next Wine Cellaro case.*Due c\. .* \| £131\.40.*Edinburgh.*9021/);
  expect(texts).toContain('2 Smooth Reds');
  const bottles = () => screen.getAllByText('Swap').length;
  expect(bottles()).toBe(13);
  expect(screen.queryAllByRole('button', { name: 'Swap' })).toEqual([]);

  responses[swaps] = noResponse;
  await press('Swap', 1);
  delete responses[swaps];
  await press('Something went wrong, tap to refresh.');
  expect(screen.getByLabelText('In your case')).toBeOnTheScreen();
  const [replacement] = screen.getAllByLabelText(/^Swap Cass/);
  await userEvent.press(replacement!);
  await settle();
  expect(screen.queryByText('Swap your bottle')).toBeNull();
  expect(screen.getByText(/^Cass/)).toBeOnTheScreen();
  expect(calls.filter((call) => call.startsWith('POST account/subscriptions'))).toHaveLength(1);
  expect(bottles()).toBe(13);
});

test('shows a message if there is no replacement for a bottle', async () => {
  await open({ [swaps]: { data: { batchSwapProducts: [] } } });
  const noOthers = /^There’s no other bottle/;
  await press('Swap');
  expect(screen.getByText(noOthers)).toBeOnTheScreen();
  await press("Looks great - I'll stick");
  await press('Swap', 1);
  expect(screen.getByText(noOthers)).toBeOnTheScreen();
});

test('shows an error if the next case does not load or is missing, and reloads the case after a tap on the error', async () => {
  const { responses } = await open({ [nextCase]: noResponse });
  const failure = 'Sorry, your next case is unavailable. Tap to refresh.';
  const wines = { customerSubscription: { id: 881_001, subscriptionId: 3 } };
  responses[nextCase] = { data: wines };
  await press(failure);
  delete responses[nextCase];
  await press(failure);
  expect(screen.getByText('In the case')).toBeOnTheScreen();
});
