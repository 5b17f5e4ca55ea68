import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SorvinPaymentEventUpdate } from '../blocs/events/bloc_sorvin_payment_event';
import { SorvinPaymentBloc } from '../blocs/sorvin_payment_bloc';
import { linkedRoutes } from '../routes/linked_routes';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('app'));

async function openPage() {
  await render(
    <SafeAreaProvider>
      <AppNavigation first={linkedRoutes.sorvinAccount} />
    </SafeAreaProvider>,
  );
  await settle(3_000);
}

async function signInAndOpen(name: string) {
  const opening = localShop({}, { emailAddress: `${name}@example.com` });
  await settle();
  const shop = await opening;
  await openPage();
  return shop;
}

test("shows the amount and the day of a member's monthly payment", async () => {
  await signInAndOpen('margaret.pell');
  expect(screen.getByText(/^You currently save £45 on the 31st day/)).toBeOnTheScreen();
  expect(screen.getByRole('combobox', { name: /£45 per month$/ })).toBeOnTheScreen();
  expect(screen.getByRole('combobox', { name: /Paid on the 31st$/ })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Update' })).toBeDisabled();
});

test('shows customers who are not members how to contact the shop', async () => {
  await signInAndOpen('priya.nair');
  expect(screen.getByText('You’re not a Sorvin yet')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('link', { name: 'here' }));
  await settle(3_000);
  expect(screen.getByText('Call a wine advisor')).toBeOnTheScreen();
});

test('shows the new monthly amount if the page was reopened while the change was being saved', async () => {
  const { responses, ownResponse } = await signInAndOpen('margaret.pell');
  let respond!: () => void;
  responses['POST account/sorvin/payments.json'] = async (request) => {
    await new Promise<void>((resolve) => (respond = resolve));
    return ownResponse(request);
  };
  SorvinPaymentBloc.instance().emitEvent(new SorvinPaymentEventUpdate({ paymentAmount: 100 }));
  await settle();
  await screen.unmount();
  await openPage();
  await act(async () => respond());
  await settle();
  expect(screen.getByText(/^You currently save £100 on the 31st day/)).toBeOnTheScreen();
});
