import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SubscriptionEventFetchSignupDetails } from '../../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../../blocs/subscription_bloc';
import { SubscriptionCode } from '../../../model/subscription/subscription_code';
import { signupRoutes } from '../../../routes/signup_routes';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import type { ResponseOrHandler } from '../../../testing/back_end';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { AppNavigation } from '../../../widgets/navigation/app_navigation';

afterEach(() => endLifetime('customer'));

async function open(name: string, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses, { emailAddress: `${name}@example.com` });
  await render(<AppNavigation first={signupRoutes.wineCellaro} />);
  await settle();
  return shop;
}

const button = (name: string) => screen.queryByRole('button', { name });

test('offers the quiz to customers who have not joined, even after the bloc has loaded the details of Wine Cellaro', async () => {
  await open('daniel.okafor');
  expect(screen.queryByText("You're all signed up")).toBeNull();
  await act(() =>
    SubscriptionBloc.instance().emitEvent(
      new SubscriptionEventFetchSignupDetails(SubscriptionCode.WineCellaro),
    ),
  );
  await userEvent.press(button('Take the quiz')!);
  await settle();
  expect(screen.getByText('Profile Quiz')).toBeOnTheScreen();
});

test('offers the subscription instead of the quiz to customers who have already joined', async () => {
  await open('priya.nair');
  expect(screen.getByText("You're all signed up")).toBeOnTheScreen();
  expect(button('Take the quiz')).toBeNull();
  await userEvent.press(button('View subscription')!);
  await settle();
  expect(screen.getByText('Subscription details')).toBeOnTheScreen();
});

test('offers neither the quiz nor the subscription while it is unknown whether the customer has joined', async () => {
  const list = 'GET account/subscriptions';
  const { responses } = await open('priya.nair', { [list]: noResponse });
  expect(button('Take the quiz')).toBeNull();
  delete responses[list];
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(button('View subscription')).toBeOnTheScreen();
});
