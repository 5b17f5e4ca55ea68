import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { AuthenticationEventLogout } from '../blocs/events/bloc_auth_event';
import { deploymentSettings } from '../deployment_settings';
import { biometrics } from '../platform/biometrics.fake';
import { operatingSystem } from '../platform/operating_system.fake';
import { preferences } from '../platform/preferences.fake';
import { pushMessages } from '../platform/push_messages.fake';
import { secureStore } from '../platform/secure_store.fake';
import { systemBack } from '../platform/system_back.fake';
import { coreRoutes } from '../routes/core_routes';
import { HttpService } from '../services/http_service';
import { RuleService } from '../services/rule_service';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { endLifetime } from '../shared/singletons';
import { emptyShop, scriptedBackEnd } from '../testing/back_end';
import { pageRoute } from '../shared/navigation/page_route';
import { DecisionPage } from './decision_page';
import { emma, wrongPassword, signedIn, startSession } from '../testing/session';
import { settle } from '../testing/settle';

async function openLoginPage(kinds: string[]) {
  secureStore.reset();
  preferences.entries.set('showOnboarding', 'false');
  biometrics.reset();
  biometrics.kinds = kinds;
  const backEnd = scriptedBackEnd({
    ...emptyShop,
    'POST login': signedIn('token'),
    'GET customer/details': { data: { customer: emma } },
  });
  const open = async () => {
    await render(<AppNavigation first={coreRoutes.login} />);
    await settle();
  };
  return { ...backEnd, open };
}

async function logIn(): Promise<void> {
  await userEvent.type(screen.getByPlaceholderText('Email'), 'emma@example.com');
  await userEvent.type(screen.getByPlaceholderText('Password'), 'Vineyard7!');
  await userEvent.press(screen.getByRole('button', { name: 'Log in' }));
  await settle();
}

afterEach(() => {
  jest.restoreAllMocks();
  operatingSystem.reset();
  endLifetime('app');
});

test.each([
  ['Use', 'Vineyard7!'],
  ["Don't use", ''],
])(
  'stores the password after a login only if the customer accepts fingerprint authentication: "%s"',
  async (button, storedPassword) => {
    const { open, session } = await openLoginPage(['fingerprint']);
    await open();
    await logIn();
    expect(screen.getByText('Use fingerprint authentication to checkout?')).toBeOnTheScreen();
    expect(screen.queryByRole('tab')).toBeNull();
    await userEvent.press(screen.getByText(button));
    await settle();
    expect(screen.getAllByRole('tab')).toHaveLength(5);
    expect(session.customerPassword).toBe(storedPassword);
    expect(session.biometricsEnabled).toBe(storedPassword !== '');
  },
);

test("closes the message about a wrong password on the system's back action", async () => {
  const { responses, open } = await openLoginPage([]);
  responses['POST login'] = wrongPassword;
  await open();
  await logIn();
  expect(screen.getByText('Wrong password')).toBeOnTheScreen();
  await act(() => systemBack.press());
  await settle();
  expect(screen.queryByText('Wrong password')).toBeNull();
});

test('records a single "app_opened" event when the customer logs in, even if the app then asks for an update', async () => {
  const { responses, open, session, tracked } = await openLoginPage(['fingerprint']);
  session.ruleService = RuleService.instance();
  const objects = [{ name: 'minimumVersion', labelText: '99.0.0' }];
  const contentPath = encodeURIComponent('content/mobile-app/app-privacy.html');
  responses[`GET content/assortment?contentPath=${contentPath}`] = { data: { objects } };
  await open();
  await logIn();
  await userEvent.press(screen.getByText("Don't use"));
  await settle();
  expect(screen.getByText('Please update your app')).toBeOnTheScreen();
  const openings = tracked.filter((event) => JSON.stringify(event).includes('"app_opened"'));
  expect(openings).toHaveLength(1);
});

test('signs in with a single fingerprint check after the session has expired', async () => {
  const { calls, open, session } = await openLoginPage(['fingerprint']);
  await startSession(session, 'token', 'Vineyard7!');
  jest.setSystemTime(Date.now() + 3_600_000);
  const bloc = AuthenticationBloc.instance();
  bloc.emitEvent(new AuthenticationEventLogout(true));
  await open();
  expect(biometrics.checks).toHaveLength(1);
  expect(calls).toContain('POST login');
  expect(screen.getAllByRole('tab')).toHaveLength(5);
  expect(session.customerPassword).toBe('Vineyard7!');
});

test("doesn't show a notification for the previous customer to the next one", async () => {
  const { responses, client, session } = await openLoginPage([]);
  HttpService.create(session, AuthenticationBloc.instance(), client);
  responses['GET refreshAccessToken'] = { status: 401 };
  responses['POST push/register/FIRE'] = {};
  responses['POST login'] = { data: { customer: { id: 8, firstName: 'Tom' }, token: 'his' } };
  jest.setSystemTime(Date.now() - 20 * 86_400_000);
  await startSession(session, 'token');
  jest.setSystemTime(Date.now() + 20 * 86_400_000);
  pushMessages.deviceToken = 'hers';
  const payload = JSON.stringify({ message: 'Marisol has replied to Emma', alertType: '0' });
  pushMessages.launch = { id: '1', data: { payload } };
  await render(<AppNavigation first={pageRoute('decision', async () => DecisionPage)} />);
  await settle(5000);
  pushMessages.receive({ payload }, '2');
  await logIn();
  await settle();
  expect(screen.getAllByRole('tab')).toHaveLength(5);
  expect(screen.queryByText('Marisol has replied to Emma')).toBeNull();
  expect(pushMessages.deviceToken).not.toBe('hers');
});

test.each([
  ['android', '7654321', 1],
  ['android', '', 0],
  ['android', undefined, 0],
  ['ios', '7654321', 0],
] as const)(
  'shows the Facebook login only on Android, and only with a Facebook app id: %s, "%s"',
  async (name, id, count) => {
    operatingSystem.name = name;
    jest.replaceProperty(deploymentSettings, 'facebookAppId', id);
    const { open } = await openLoginPage([]);
    await open();
    expect(screen.queryAllByText('Log in with Facebook')).toHaveLength(count);
  },
);
