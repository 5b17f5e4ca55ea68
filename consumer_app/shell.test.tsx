import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AuthenticationBloc } from './blocs/auth_bloc';
import { BlocEvent } from './blocs/bloc_event_state_base';
import { BottomNavigationBloc } from './blocs/bottom_navigation_bloc';
import {
  AuthenticationEventLogout,
  AuthenticationEventNetworkError,
} from './blocs/events/bloc_auth_event';
import { BottomNavigationEventNavigate } from './blocs/events/bloc_bottom_navigation_event';
import { biometrics } from './platform/biometrics.fake';
import { chatChannel } from './platform/chat_channel.fake';
import { pushMessages } from './platform/push_messages.fake';
import { secureStore } from './platform/secure_store.fake';
import { systemBack } from './platform/system_back.fake';
import { coreRoutes } from './routes/core_routes';
import { HttpService } from './services/http_service';
import { AppNavigation } from './widgets/navigation/app_navigation';
import { rootNavigator } from './shared/navigation/page_navigator';
import { endLifetime } from './shared/singletons';
import { emptyShop, noResponse, scriptedBackEnd } from './testing/back_end';
import type { ResponseOrHandler, ScriptedResponse } from './testing/back_end';
import { wrongPassword, signedIn, startSession } from './testing/session';
import { settle } from './testing/settle';
import { somePage } from './testing/some_page';
import { showSnackBar, snackBarQueue } from './widgets/ui_library/messages/snack_bar_queue';

/** Simulates a slow connection, on which the error dialog loads before the password prompt. */
jest.mock('./widgets/shell/show_reauth_dialog', () => {
  const { showReauthDialog } = jest.requireActual('./widgets/shell/show_reauth_dialog');
  const load = (resolve: (code: object) => void) => setTimeout(resolve, 10, { showReauthDialog });
  return { __esModule: true, then: load };
});

class ReadWall extends BlocEvent {}

/** Simulates a feature whose requests prompt for the password when the session has expired, instead of signing out. */
const wall = {
  emitEvent: jest.fn(() => {
    void HttpService.instance().post(
      'https://back.end/wall',
      { event: new ReadWall(), bloc: wall },
      { allowReauthCancel: true },
    );
  }),
};

async function startShell(responses: Record<string, ResponseOrHandler> = {}, deviceToken?: string) {
  secureStore.reset();
  biometrics.reset();
  pushMessages.reset();
  wall.emitEvent.mockClear();
  const backEnd = scriptedBackEnd({ ...emptyShop, ...responses });
  HttpService.create(backEnd.session, AuthenticationBloc.instance(), backEnd.client);
  await startSession(backEnd.session, 'old');
  jest.setSystemTime(Date.now() + 3_600_000);
  pushMessages.deviceToken = deviceToken;
  await render(<AppNavigation first={coreRoutes.shell} />);
  await settle();
  // Emit another state first: the shell never opens the password prompt for the first state that it receives.
  AuthenticationBloc.instance().emitEvent(new AuthenticationEventNetworkError('', true));
  await settle();
  await userEvent.press(screen.getByText('Done'));
  await settle();
  return backEnd;
}

const isExpired = (headers: unknown) => JSON.stringify(headers).includes('JWTBearer old');

// Each test starts with new blocs.
afterEach(() => endLifetime('app'));

/** Refuses requests with the expired access token. */
const refuseExpiredToken: ResponseOrHandler = ({ headers }) =>
  isExpired(headers) ? { status: 401 } : {};

test('prompts for the password once when several requests meet an expired session, then resends them all', async () => {
  const logins = [wrongPassword, signedIn('new')];
  const { calls } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': () => logins.shift()!,
  });
  wall.emitEvent();
  wall.emitEvent();
  await settle();
  expect(screen.getAllByText('Got a sec?')).toHaveLength(1);

  await userEvent.type(screen.getByPlaceholderText('Password'), 'first');
  await userEvent.press(screen.getByText('Login'));
  await settle();
  expect(screen.getByText('Wrong password')).toBeOnTheScreen();
  expect(screen.queryByText('Retry')).toBeNull();
  await userEvent.press(screen.getByText('Done'));
  await settle();

  await userEvent.press(screen.getByText('Login'));
  await settle();
  expect(screen.queryByText('Got a sec?')).toBeNull();
  expect(calls.filter((call) => call === 'POST wall')).toHaveLength(4);
  expect(wall.emitEvent).toHaveBeenCalledTimes(4);
});

test('prompts for the password if a fingerprint check fails, and still shows errors after the customer has closed the prompt', async () => {
  const { session } = await startShell({ 'POST wall': refuseExpiredToken });
  await session.updateBiometricPreference(true, 'Vineyard7!');
  biometrics.kinds = ['fingerprint'];
  biometrics.result = false;
  wall.emitEvent();
  await settle();
  expect(screen.getByText('Got a sec?')).toBeOnTheScreen();

  await act(() => systemBack.press());
  await settle();
  expect(screen.queryByText('Got a sec?')).toBeNull();
  expect(wall.emitEvent).toHaveBeenCalledTimes(1);

  AuthenticationBloc.instance().emitEvent(new AuthenticationEventNetworkError('Sold out', true));
  await settle();
  expect(screen.getByText('Sold out')).toBeOnTheScreen();
});

test('resends a change only once when the customer enters the password after a failed face check', async () => {
  const { calls, session } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': signedIn('new'),
  });
  await session.updateBiometricPreference(true, 'Vineyard7!');
  biometrics.kinds = ['face'];
  biometrics.result = false;
  void HttpService.instance().post(
    'https://back.end/wall',
    { event: new ReadWall(), bloc: wall },
    { allowReauthCancel: 'resend' },
  );
  await settle();
  await userEvent.type(screen.getByPlaceholderText('Password'), 'Vineyard7!');
  await userEvent.press(screen.getByText('Login'));
  await settle();
  expect(calls.filter((call) => call === 'POST wall')).toHaveLength(2);
});

test('prompts for the password if the back end refuses the password stored for fingerprint sign-in, then resends the request', async () => {
  const logins = [wrongPassword, signedIn('new')];
  const { session } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': () => logins.shift()!,
  });
  await session.updateBiometricPreference(true, 'Old password');
  biometrics.kinds = ['fingerprint'];
  wall.emitEvent();
  await settle();
  expect(screen.queryByText('Wrong password')).toBeNull();
  await userEvent.type(screen.getByPlaceholderText('Password'), 'New password');
  await userEvent.press(screen.getByText('Login'));
  await settle();
  expect(wall.emitEvent).toHaveBeenCalledTimes(2);
});

test('offers "Retry" if a fingerprint sign-in gets no response, and resends all requests once the retry succeeds', async () => {
  let loseConnection!: () => void;
  const lost = new Promise<void>((resolve) => (loseConnection = resolve)).then(noResponse);
  const logins: ResponseOrHandler[] = [() => lost, signedIn('new')];
  const { session } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': (request) => {
      const response = logins.shift()!;
      return typeof response === 'function' ? response(request) : response;
    },
  });
  await session.updateBiometricPreference(true, 'Vineyard7!');
  biometrics.kinds = ['fingerprint'];
  wall.emitEvent();
  await settle();
  wall.emitEvent();
  await settle();
  loseConnection();
  await settle();
  expect(biometrics.checks).toHaveLength(1);
  // The error is on top of the password prompt, not behind it.
  const dialogs = screen.getAllByLabelText(/^(Got a sec\?|Whoops!)$/, {
    includeHiddenElements: true,
  });
  expect(dialogs.map((each) => each.props['aria-label'])).toEqual(['Got a sec?', 'Whoops!']);

  await userEvent.press(screen.getByText('Retry'));
  await settle();
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(wall.emitEvent).toHaveBeenCalledTimes(4);
});

test('prompts for the password if the back end still refuses the request after a sign-in by face', async () => {
  const logins = [signedIn('new'), signedIn('newer')];
  const { session } = await startShell({
    'POST wall': { status: 401 },
    'POST login': () => logins.shift() ?? wrongPassword,
  });
  await session.updateBiometricPreference(true, 'Vineyard7!');
  biometrics.kinds = ['face'];
  wall.emitEvent();
  await settle();
  expect(screen.getByText('Got a sec?')).toBeOnTheScreen();
  expect(biometrics.checks).toHaveLength(1);
});

test.each([
  ['has closed the prompt', () => rootNavigator.popToFirst()],
  ['has opened a page on top of the prompt', () => void rootNavigator.push(somePage, {})],
])('shows the password prompt at the next request if a link %s', async (_, followLink) => {
  const { calls } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': signedIn('new'),
  });
  wall.emitEvent();
  await settle();
  await act(followLink);
  wall.emitEvent();
  await settle();
  expect(screen.getAllByText('Got a sec?')).toHaveLength(1);
  expect(rootNavigator.topPage()?.name).toBe('dialog');

  await userEvent.type(screen.getByPlaceholderText('Password'), 'Vineyard7!');
  await userEvent.press(screen.getByText('Login'));
  await settle();
  expect(screen.queryByText('Got a sec?')).toBeNull();
  expect(calls.filter((call) => call === 'POST wall')).toHaveLength(4);
});

test('ignores a sign-in that succeeds after the customer has cancelled the password prompt', async () => {
  let respond!: (response: ScriptedResponse) => void;
  const { session } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': () => new Promise((resolve) => (respond = resolve)),
  });
  wall.emitEvent();
  await settle();
  await userEvent.press(screen.getByText('Login'));
  await userEvent.press(screen.getByText('Cancel'));
  respond(signedIn('new'));
  await settle();
  expect(session.authToken).toBe('old');
  expect(wall.emitEvent).toHaveBeenCalledTimes(1);
});

test('sends no second sign-in while the first one is in flight, even after another request has failed', async () => {
  const { calls } = await startShell({
    'POST wall': refuseExpiredToken,
    'POST login': () => new Promise(() => {}),
  });
  wall.emitEvent();
  await settle();
  const login = screen.getByRole('button', { name: 'Login' });
  for (let tap = 0; tap < 3; tap++) await userEvent.press(login);
  await userEvent.type(screen.getByPlaceholderText('Password'), 'Vineyard7!', {
    submitEditing: true,
  });
  AuthenticationBloc.instance().emitEvent(new AuthenticationEventNetworkError('Sold out', true));
  await settle();
  await userEvent.press(screen.getByText('Done'));
  await userEvent.press(login);
  expect(calls.filter((call) => call === 'POST login')).toHaveLength(1);
});

test('shows one dialog for all failures with the same text, and retries no request twice', async () => {
  await startShell();
  const sender = { emitEvent: jest.fn() };
  const [shelf, basket] = [new ReadWall(), new ReadWall()];
  const fail = (text: string, event?: BlocEvent, code?: number) => {
    const request = event && { event, bloc: sender };
    AuthenticationBloc.instance().emitEvent(
      new AuthenticationEventNetworkError(text, false, request, code),
    );
    return settle();
  };
  const offline = 'No connection';
  // Simulates a failed order. The dialog must not offer "Retry", since that could place a second order.
  await fail(offline);
  expect(screen.queryByText('Retry')).toBeNull();
  for (const event of [shelf, basket, shelf]) await fail(offline, event);
  await fail(offline, new ReadWall(), 950);
  expect(screen.getAllByText(offline)).toHaveLength(1);
  await fail('Out of order', new ReadWall());
  await userEvent.press(screen.getAllByText('Cancel').at(-1)!);
  await settle();

  await userEvent.press(screen.getByText('Retry'));
  await fail(offline, shelf);
  expect(sender.emitEvent.mock.calls).toEqual([[shelf], [basket]]);
  expect(screen.getAllByText(offline)).toHaveLength(1);
});

test('clears snack bars at sign-out', async () => {
  await startShell();
  showSnackBar('Rioja removed from your basket');
  showSnackBar('Your card has been removed');
  AuthenticationBloc.instance().emitEvent(new AuthenticationEventLogout(true));
  await settle();
  expect(snackBarQueue.current()).toBeUndefined();
});

test('selects the last tab if a navigation event contains the paths of several tabs', async () => {
  await startShell();
  const event = new BottomNavigationEventNavigate(['/search', '/home']);
  await act(() => BottomNavigationBloc.instance().emitEvent(event));
  await settle();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Home');
});

test('sends each new push token once to the back end and to the live chat', async () => {
  const { calls } = await startShell({ 'POST push/register/FIRE': {} }, 'this-phone');
  for (const token of ['this-phone', 'renewed']) {
    await act(() => pushMessages.renewToken(token));
    await settle();
  }
  const registration = 'POST push/register/FIRE?pushTokenString=';
  expect(calls.filter((call) => call.startsWith(registration))).toEqual([
    `${registration}this-phone`,
    `${registration}renewed`,
  ]);
  expect(chatChannel.calls).toEqual([
    ['registerPushToken', 'this-phone'],
    ['registerPushToken', 'renewed'],
  ]);
});

test('shows the text of a push message, and offers "View" only if the message opens something', async () => {
  await startShell();
  const payload = (alertType: string) =>
    JSON.stringify({ message: `Message ${alertType}`, alertType, urlString: 'cava-club' });
  await act(() => pushMessages.receive({ payload: payload('0') }));
  await settle();
  expect(screen.getByText('Message 0')).toBeOnTheScreen();
  expect(screen.queryByText('View')).toBeNull();
  await userEvent.press(screen.getByText('Dismiss'));
  await settle();

  await act(() => pushMessages.open({ payload: payload('3') }));
  await settle();
  await userEvent.press(screen.getByText('View'));
  await settle();
  expect(rootNavigator.topPage()?.name).toBe('basket');
});
