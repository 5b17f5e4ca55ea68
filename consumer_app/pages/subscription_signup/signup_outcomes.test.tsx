import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AuthenticationEventRequestReauth } from '../../blocs/events/bloc_auth_event';
import { preferences } from '../../platform/preferences.fake';
import { PendingSignupService } from '../../services/pending_signup_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { openCellaroSignup } from '../../testing/open_cellaro_signup';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../../widgets/navigation/app_navigation';
import { resumeSignup } from '../../widgets/subscription_signup/resume_signup';

beforeEach(() => preferences.reset());
afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

const signupRequest = 'POST customer/subscriptions';
const subscriptionsRequest = 'GET account/subscriptions';
const nora = 'nora.fielding@example.com';
const emma = 'emma.harding@example.com';

const press = async (name: string) => {
  await userEvent.press(screen.getAllByRole('button', { name })[0]!);
  await settle();
};

async function openSignup(emailAddress: string) {
  const shop = await openCellaroSignup(emailAddress);
  const { orders, subscriptions } = shop.customer;
  const previous = [subscriptions.length, orders.length] as const;
  return {
    ...shop,
    fault: (rule: object) =>
      shop.control('fault', { method: 'POST', path: 'customer/subscriptions', ...rule }),
    countCreated: () => ({
      subscriptions: subscriptions.length - previous[0],
      orders: orders.length - previous[1],
    }),
  };
}

type SignupTest = Awaited<ReturnType<typeof openSignup>>;

const confirm = async () => {
  await press('Confirm and sign up');
  await settle(2000);
};
/** Waits until the app stops polling for a sign-up whose response was lost. */
const waitForPollingToEnd = () => settle(92_000);
const refresh = () => press('Tap to refresh');

const messages = {
  joined: 'Thanks for choosing Wine Cellaro',
  failed: /^Sorry, we were unable to sign you up to Wine Cellaro/,
  lost: /it’s not clear yet whether you’ve joined Wine Cellaro. We’re finding out/,
  unknown: /^It’s not clear yet whether you’ve joined Wine Cellaro/,
};

/** Makes requests for the list of subscriptions fail, except the first one, which the app sends before the sign-up. */
const failSubscriptionList = (
  { responses, ownResponse }: SignupTest,
  failure: ResponseOrHandler,
) => {
  responses[subscriptionsRequest] = (request) => {
    responses[subscriptionsRequest] = failure;
    return ownResponse(request);
  };
};

test.each<[string, keyof typeof messages, number, (shop: SignupTest) => Promise<unknown>]>([
  ['confirms a sign-up', 'joined', 1, confirm],
  [
    'signs up once on a double tap',
    'joined',
    1,
    async () => {
      const buttons = screen.getAllByRole('button', { name: 'Confirm and sign up' });
      expect(buttons).toHaveLength(2);
      await act(() => {
        for (const { props } of buttons) props.onClick({ persist() {}, nativeEvent: {} });
      });
      await settle();
    },
  ],
  [
    'shows an error if the sign-up is refused',
    'failed',
    0,
    async ({ fault }) => {
      await fault({ fault: 'status', value: 500, message: 'No' });
      await confirm();
    },
  ],
  [
    'signs up when the customer retries after a refusal',
    'joined',
    1,
    async ({ fault }) => {
      await fault({ fault: 'status', value: 500, message: 'No' });
      await confirm();
      await refresh();
      await confirm();
    },
  ],
  [
    'shows an error if the response is empty',
    'failed',
    0,
    async ({ responses }) => {
      responses[signupRequest] = { data: {} };
      await confirm();
    },
  ],
  [
    'shows an error if the sign-up never reaches the back end',
    'failed',
    0,
    async ({ fault }) => {
      await fault({ fault: 'drop' });
      await confirm();
      await waitForPollingToEnd();
    },
  ],
  [
    'confirms a sign-up whose response is lost',
    'joined',
    1,
    async ({ fault }) => {
      await fault({ fault: 'lost' });
      await confirm();
    },
  ],
  [
    'shows that the result is unknown if the response is lost and the list of subscriptions does not load',
    'unknown',
    1,
    async (shop) => {
      await shop.fault({ fault: 'lost' });
      failSubscriptionList(shop, noResponse);
      await confirm();
      await waitForPollingToEnd();
    },
  ],
  [
    'shows that the result is unknown after a server error, and confirms the sign-up once the list of subscriptions loads',
    'joined',
    1,
    async (shop) => {
      await shop.fault({ fault: 'lost' });
      failSubscriptionList(shop, { status: 500, data: {} });
      await confirm();
      await waitForPollingToEnd();
      expect(screen.getByText(messages.unknown)).toBeOnTheScreen();
      delete shop.responses[subscriptionsRequest];
      await refresh();
    },
  ],
  [
    'confirms a sign-up that the back end handles 12 seconds after the connection was lost',
    'joined',
    1,
    async ({ fault }) => {
      await fault({ fault: 'late', value: 12_000 });
      await confirm();
      await settle(5000);
      expect(screen.getByText(messages.lost)).toBeOnTheScreen();
      expect(screen.queryByRole('button')).toBeNull();
      await settle(10_000);
    },
  ],
  [
    'signs up once, even if the first attempt reaches the back end after an error was shown',
    'joined',
    1,
    async ({ fault, countCreated }) => {
      await fault({ fault: 'late', value: 100_000 });
      await confirm();
      await waitForPollingToEnd();
      expect(screen.getByText(messages.failed)).toBeOnTheScreen();
      expect(countCreated().subscriptions).toBe(0);
      await settle(10_000);
      await refresh();
      await confirm();
    },
  ],
  [
    'signs up if loading the subscriptions fails twice with a server error, as it can for customers without subscriptions',
    'joined',
    1,
    async ({ responses }) => {
      responses[subscriptionsRequest] = { status: 500, data: {} };
      await confirm();
    },
  ],
  [
    'shows an error, and sends no sign-up, if the list of existing subscriptions does not load',
    'failed',
    0,
    async ({ responses, calls }) => {
      responses[subscriptionsRequest] = noResponse;
      await confirm();
      expect(calls).not.toContain(signupRequest);
    },
  ],
])('%s', async (_, outcome, count, signUp) => {
  for (const emailAddress of [nora, emma]) {
    const shop = await openSignup(emailAddress);
    RecentOrdersService.placedOrders = 0;
    await signUp(shop);
    expect(screen.getByText(messages[outcome])).toBeOnTheScreen();
    expect(shop.countCreated()).toEqual({ subscriptions: count, orders: count });
    // Views that show the latest order reload when `placedOrders` changes.
    expect(RecentOrdersService.placedOrders).toBe(outcome === 'joined' ? 1 : 0);
    expect(shop.reports).toEqual([]);
    await screen.unmount();
    endLifetime('customer');
  }
});

test('keeps showing the confirmation if the session expires after the sign-up', async () => {
  const { responses, ownResponse, reports } = await openSignup(nora);
  responses[signupRequest] = (request) => {
    const wines = 'GET v2/account/subscriptions/320001/wines';
    for (const call of [subscriptionsRequest, wines, 'GET v1/customer/wineplan/model']) {
      responses[call] = { status: 401 };
    }
    return ownResponse(request);
  };
  await confirm();
  await settle(5000);
  expect(screen.getByText(messages.joined)).toBeOnTheScreen();
  expect(reports.length).toBeGreaterThan(0);
  for (const report of reports) expect(report).toBeInstanceOf(AuthenticationEventRequestReauth);
});

test.each([
  [
    'has restarted the app',
    async () => {
      await screen.unmount();
      endLifetime('customer');
      await render(<AppNavigation first={somePage} />);
      void resumeSignup();
    },
  ],
  ['has followed a link', () => act(() => rootNavigator.popToFirst())],
])(
  'confirms a sign-up that reaches the back end 12 seconds late, although the customer %s',
  async (_, leave) => {
    const { fault, countCreated } = await openSignup(nora);
    await fault({ fault: 'late', value: 12_000 });
    await press('Confirm and sign up');
    await leave();
    await settle();
    await settle(20_000);
    expect(screen.getByText(messages.joined)).toBeOnTheScreen();
    expect(screen.getByText('Your first case is on its way.')).toBeOnTheScreen();
    expect(countCreated()).toEqual({ subscriptions: 1, orders: 1 });
    // The app won't show the confirmation again at the next launch.
    expect(await new PendingSignupService().findUnread()).toBeUndefined();
  },
);
