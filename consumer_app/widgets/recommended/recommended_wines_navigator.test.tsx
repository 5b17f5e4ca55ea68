import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { systemBack } from '../../platform/system_back.fake';
import { basketRoutes } from '../../routes/basket_routes';
import { endLifetime } from '../../shared/singletons';
import { localShop } from '../../testing/local_shop';
import { settle } from '../../testing/settle';
import { swipeRow } from '../../testing/swipe_row';
import { AppNavigation } from '../navigation/app_navigation';

const wait = () => settle(1_500);
const press = async (name: string | RegExp) => {
  await userEvent.press(screen.getByRole('button', { name }));
  await wait();
};

/** Fills the basket with this number of bottles, and opens the sheet that helps to complete the case. */
async function openWinePicker(bottles: number) {
  const shop = await localShop();
  await shop.control('basket', { items: { 'wine-liked': bottles } });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={basketRoutes.basket} />
    </SafeAreaProvider>,
  );
  await wait();
  await press('Help me choose more wines');
  const requests = () =>
    shop.calls.splice(0).filter((call) => call.startsWith('GET products/recommendations'));
  return { ...shop, requests };
}

afterEach(() => endLifetime('customer'));

test('says that the case is full when the customer picks the last missing bottle, but not after further picks', async () => {
  const { control } = await openWinePicker(4);
  expect(screen.getByText('4 wines picked')).toBeOnTheScreen();
  await press('Pick');
  expect(screen.getByText('5 wines picked')).toBeOnTheScreen();
  await press('Pick');
  expect(screen.getByText(/Great! You have 6/)).toBeOnTheScreen();

  await press('Choose more bottles');
  await press('Pick');
  expect(screen.queryByText(/Great!/)).toBeNull();
  expect(screen.getByText('7 wines picked')).toBeOnTheScreen();

  await control('basket', { items: { 'wine-liked': 4 } });
  await press('Pick');
  await press('Pick');
  expect(screen.getByText(/Great! You have 6/)).toBeOnTheScreen();
  await press('View basket');
  expect(screen.queryByText(/Great!/)).toBeNull();
  expect(screen.getAllByRole('button', { name: 'Proceed to checkout' })).toHaveLength(2);
});

test('says that the case is full while the next wines are still loading', async () => {
  const { holdResponses } = await openWinePicker(4);
  holdResponses('GET products/recommendations');
  await press('Pick');
  await swipeRow(screen.getByRole('button', { name: /Bicyclette Gamay/ }), 8);
  await press('Pick');
  expect(screen.getByText(/Great! You have 6/)).toBeOnTheScreen();
});

test('changes the filters for recommended wines only on "Apply filters"', async () => {
  const { requests } = await openWinePicker(4);
  const tick = async (name: string) => {
    await userEvent.press(screen.getByRole('checkbox', { name }));
    await wait();
  };
  await press('Filter');
  await tick('All red');
  await press('Apply filters');
  expect(requests().at(-1)).toContain('category=RED');

  const goBack = async () => {
    await act(() => void systemBack.press());
    await wait();
  };
  for (const leave of [() => press('Cancel'), goBack]) {
    await press('Filter');
    await tick('Rosé');
    await leave();
    expect(requests().at(-1)).toContain('category=RED');
    expect(screen.getByRole('button', { name: 'Pick' })).toBeOnTheScreen();
  }
});

test('shows why there are no wines to pick: none match the filters, or the request has failed', async () => {
  const { responses } = await openWinePicker(4);
  const recommendations = 'GET products/recommendations';
  responses[recommendations] = { data: { recommendations: [] } };
  await press('Filter');
  await press('Cancel');
  expect(screen.getByText(/please adjust your filters/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Pick' })).toBeNull();

  responses[recommendations] = { status: 500 };
  await press('Filter');
  await press('Cancel');
  delete responses[recommendations];
  await press(/tap to refresh/);
  expect(screen.getByRole('button', { name: 'Pick' })).toBeOnTheScreen();
});

test('retries a failed request for the next wines only when the customer taps the retry button', async () => {
  const { responses, requests } = await openWinePicker(4);
  requests();
  const recommendations = 'GET products/recommendations';
  responses[recommendations] = { status: 500 };
  await swipeRow(screen.getByRole('button', { name: /Bicyclette Gamay/ }), 9);
  await wait();
  const retry = screen.getByRole('button', { name: /tap to refresh/ });
  await swipeRow(retry, 10);
  await wait();
  expect(requests()).toHaveLength(1);
  expect(screen.queryByRole('button', { name: 'Pick' })).toBeNull();

  delete responses[recommendations];
  await userEvent.press(retry);
  await wait();
  expect(requests()).toHaveLength(1);
  expect(screen.getByRole('button', { name: 'Pick' })).toBeOnTheScreen();
});
