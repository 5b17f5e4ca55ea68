import { pageCookies } from '../platform/page_cookies.fake';
import { preferences } from '../platform/preferences.fake';
import { secureStore } from '../platform/secure_store.fake';
import { rootNavigator } from '../shared/navigation/page_navigator.fake';
import { scriptedBackEnd } from '../testing/back_end';
import type { ScriptedResponse } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { emma, startSession } from '../testing/session';
import { AuthenticationBloc } from './auth_bloc';
import {
  AuthenticationEventCheckStatus,
  AuthenticationEventFacebookLogin,
  AuthenticationEventLogin,
  AuthenticationEventLogout,
  AuthenticationEventRefreshAccessToken,
} from './events/bloc_auth_event';
import type { AuthenticationEvent } from './events/bloc_auth_event';
import type { AuthenticationState } from './states/bloc_auth_state';

// Replaces the analytics bloc, which would send requests of its own.
jest.mock('./heap_bloc', () => ({ HeapBloc: { instance: () => ({ emitEvent: jest.fn() }) } }));

const loginResponse: ScriptedResponse = {
  data: { customer: emma, rememberMeToken: 'remember me', token: 'token' },
};

/** Simulates a sign-in `daysAgo` days ago. */
async function logIn(
  daysAgo = 0,
  event: AuthenticationEvent = new AuthenticationEventLogin('emma@example.com', 'x'),
): Promise<void> {
  jest.useFakeTimers({ now: Date.now() - daysAgo * 86_400_000, doNotFake: ['setTimeout'] });
  await statesAfter(new AuthenticationBloc(), event);
  jest.useRealTimers();
}

beforeEach(() => {
  secureStore.reset();
  rootNavigator.reset();
});

test('stores the session after a sign-in, and restores it at the next launch', async () => {
  scriptedBackEnd({ 'POST login': loginResponse });
  const event = new AuthenticationEventLogin('emma@example.com', 'Vineyard7!');
  const states = await statesAfter(new AuthenticationBloc(), event);
  expect(states.map(flagsSet)).toEqual([['isAuthenticating'], ['isAuthenticated']]);
  expect(await secureStore.read('accessToken')).toBe('remember me');
  expect(await secureStore.read('password')).toBe('');

  const { session } = scriptedBackEnd({});
  expect(session.customer).toBeUndefined();
  const found = await statesAfter(new AuthenticationBloc(), new AuthenticationEventCheckStatus());
  expect(found.map(flagsSet)).toEqual([['isAuthenticated']]);
  expect(session.customer?.fullName).toBe('Emma Harding');
});

test.each(['id', 'hashedId', 'accessToken'])(
  'ignores a stored session if its "%s" is missing or invalid',
  async (entry) => {
    scriptedBackEnd({ 'POST login': loginResponse });
    await logIn();
    if (entry === 'id') await secureStore.write(entry, 'no number');
    else await secureStore.delete(entry);
    scriptedBackEnd({});
    const states = await statesAfter(
      new AuthenticationBloc(),
      new AuthenticationEventCheckStatus(),
    );
    expect(states.map(flagsSet)).toEqual([['notAuthenticated']]);
  },
);

test('deletes the session that an iPhone has kept from an earlier installation', async () => {
  scriptedBackEnd({ 'POST login': loginResponse });
  await logIn();
  preferences.reset();
  const { session } = scriptedBackEnd({});
  const check = new AuthenticationEventCheckStatus();
  expect((await statesAfter(new AuthenticationBloc(), check)).map(flagsSet)).toEqual([
    ['notAuthenticated'],
  ]);
  expect(session.authToken).toBeUndefined();
  expect(secureStore.entries.size).toBe(0);
});

const maintenance = 'Our servers are undergoing maintenance, please try again later.';

test.each<[string, ScriptedResponse, Partial<AuthenticationState>]>([
  ['without a token', { data: { customer: emma } }, { notAuthenticated: true, networkError: '' }],
  [
    'whose customer has no id',
    { data: { customer: { ...emma, id: undefined }, token: 'token' } },
    { networkError: '' },
  ],
  ['that is no JSON', { body: '<html>' }, { networkError: '' }],
  ['of a gateway during maintenance', { status: 503, body: '' }, { serverMessage: maintenance }],
  [
    'with the maintenance code in its envelope',
    { body: '{"metaData":{"responseCode":503}}' },
    { serverMessage: maintenance },
  ],
])('shows an error after a login response %s', async (_, response, expected) => {
  const { session } = scriptedBackEnd({ 'POST login': response });
  const event = new AuthenticationEventLogin('emma@example.com', 'x');
  const states = await statesAfter(new AuthenticationBloc(), event);
  expect(states.at(-1)).toMatchObject({ isAuthenticated: false, ...expected });
  expect(session.authToken).toBeUndefined();
});

test('keeps the stored session when a token expires, and deletes it when the customer signs out', async () => {
  const { session } = scriptedBackEnd({});
  await startSession(session, 'token');
  pageCookies.signedInCustomer = 'Emma';
  const bloc = new AuthenticationBloc();
  expect(await statesAfter(bloc, new AuthenticationEventLogout(true, 'older token'))).toEqual([]);

  const expired = await statesAfter(bloc, new AuthenticationEventLogout(true, 'token'));
  expect(expired.map(flagsSet)).toEqual([['notAuthenticated', 'needsReauthenticating']]);
  expect(session.customer?.emailAddress).toBe('emma@example.com');
  expect(pageCookies.signedInCustomer).toBe('Emma');

  const ended = await statesAfter(bloc, new AuthenticationEventLogout(false));
  expect(ended.map(flagsSet)).toEqual([['notAuthenticated']]);
  await settled();
  expect(session.customer).toBeUndefined();
  expect(pageCookies.signedInCustomer).toBeUndefined();
  expect(await secureStore.read('accessToken')).toBeUndefined();
});

test('postpones the end of the session until all order confirmations are closed', async () => {
  const { session } = scriptedBackEnd({});
  await startSession(session, 'token');
  const bloc = new AuthenticationBloc();
  const closeFirst = bloc.pages.keepOpen();
  expect(await statesAfter(bloc, new AuthenticationEventLogout(true, 'token'))).toEqual([]);
  closeFirst();
  const closeSecond = bloc.pages.keepOpen();
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(bloc.currentState).toBeUndefined();
  closeSecond();
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(flagsSet(bloc.currentState!)).toEqual(['notAuthenticated', 'needsReauthenticating']);
});

test.each([
  [9, 0],
  [10, 1],
  // The phone's clock was set back after the sign-in. The age of the token is then unknown, so the app refreshes it.
  [-1, 1],
])(
  'refreshes a token that is at least ten days old: %i days after the sign-in, sends %i requests for a new token',
  async (age, requests) => {
    const { calls } = scriptedBackEnd({
      'POST login': loginResponse,
      'GET refreshAccessToken': loginResponse,
    });
    await logIn(age);
    await statesAfter(new AuthenticationBloc(), new AuthenticationEventRefreshAccessToken(false));
    expect(calls.filter((call) => call.startsWith('GET refresh'))).toHaveLength(requests);
  },
);

test('keeps the customer marked as signed in by Facebook after a token refresh', async () => {
  const { session } = scriptedBackEnd({
    'POST facebooklogin': loginResponse,
    'GET refreshAccessToken': loginResponse,
  });
  await logIn(10, new AuthenticationEventFacebookLogin());
  await statesAfter(new AuthenticationBloc(), new AuthenticationEventRefreshAccessToken(false));
  expect(session.customer?.didAuthViaFacebook).toBe(true);
});

test('drops a refreshed token that arrives after the sign-out', async () => {
  let respond!: (response: ScriptedResponse) => void;
  const { session } = scriptedBackEnd({
    'POST login': loginResponse,
    'GET refreshAccessToken': () => new Promise((resolve) => (respond = resolve)),
  });
  await logIn(20);
  const refresh = session.refreshAccessToken(
    new AuthenticationEventRefreshAccessToken(false),
    new AuthenticationBloc(),
  );
  await settled();
  await session.logout();
  respond(loginResponse);
  expect((await refresh).isAuthenticated).toBe(false);
  expect(await secureStore.read('accessToken')).toBeUndefined();
});

test.each(['login', 'facebookLogin'] as const)(
  'ignores the response to `%s` if it arrives after a sign-out',
  async (method) => {
    let respond!: (response: ScriptedResponse) => void;
    const delayedResponse = () => new Promise<ScriptedResponse>((resolve) => (respond = resolve));
    const { session } = scriptedBackEnd({
      'POST login': delayedResponse,
      'POST facebooklogin': delayedResponse,
    });
    await startSession(session, 'token');
    const attempt = method === 'login' ? session.login('Vineyard7!') : session.facebookLogin();
    await settled();
    await session.logout();
    respond(loginResponse);
    expect((await attempt).isAuthenticated).toBe(false);
    expect(session.customer).toBeUndefined();
  },
);

test.each<[string, AuthenticationEvent]>([
  ['password', new AuthenticationEventLogin('tom@example.com', 'x')],
  ['Facebook', new AuthenticationEventFacebookLogin()],
])(
  'ignores the response to a sign-in by %s if another customer has signed in since then',
  async (_, signIn) => {
    let respond!: (response: ScriptedResponse) => void;
    const delayedResponse = () => new Promise<ScriptedResponse>((resolve) => (respond = resolve));
    const { responses, session } = scriptedBackEnd({
      'POST login': delayedResponse,
      'POST facebooklogin': delayedResponse,
    });
    await startSession(session, 'old');
    const bloc = new AuthenticationBloc();
    await statesAfter(bloc, new AuthenticationEventLogout(true));
    await statesAfter(bloc, signIn);
    responses['POST login'] = loginResponse;
    await statesAfter(bloc, new AuthenticationEventLogin('emma@example.com', 'x'));
    const { latest } = bloc.state;
    respond({ data: { customer: { id: 8, firstName: 'Tom' }, token: 'his' } });
    await settled();
    expect(session.customer?.firstName).toBe('Emma');
    expect(bloc.state.latest).toBe(latest);
  },
);
