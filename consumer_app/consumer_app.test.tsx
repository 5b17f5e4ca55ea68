import { act, render, screen, userEvent } from '@testing-library/react-native';
import { productionConfig } from './app_config';
import { AppThemeData } from './app_theme_data';
import { AuthenticationBloc } from './blocs/auth_bloc';
import { DeviceBloc } from './blocs/device_bloc';
import { AuthenticationEventLogout } from './blocs/events/bloc_auth_event';
import { DeviceEventFetch } from './blocs/events/bloc_device_event';
import { ConsumerApp } from './consumer_app';
import { preferences } from './platform/preferences.fake';
import { platformHttpClient } from './shared/http_client';
import { ProviderScope, override } from './shared/provider_container';
import { emptyShop, scriptedBackEnd } from './testing/back_end';
import { startSession } from './testing/session';
import { settle } from './testing/settle';
import { appConfigProvider } from './top_level_providers';

const openWindow = () =>
  render(
    <ProviderScope overrides={[override(appConfigProvider, () => productionConfig)]}>
      <ConsumerApp />
    </ProviderScope>,
  );

test('keeps showing the app in a new window when the previous window is unmounted', async () => {
  const previous = await openWindow();
  await settle();
  const next = await openWindow();
  await act(() => previous.unmount());
  await settle();
  expect(next.getByPlaceholderText('Password')).toBeOnTheScreen();
});

test('opens the tabs again, or the login page after a sign-out, when the customer retries after an error of the whole app', async () => {
  const { client, session } = scriptedBackEnd({ ...emptyShop, 'GET customer/details': {} });
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(platformHttpClient, 'send').mockImplementation((request) => client.send(request));
  preferences.entries.set('showOnboarding', 'false');
  await startSession(session, 'token');
  await openWindow();
  await settle();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Home');

  const failAndRetry = async () => {
    const theme = jest.spyOn(AppThemeData, 'buildThemeData').mockImplementation(() => {
      throw new Error('No theme');
    });
    DeviceBloc.instance().emitEvent(new DeviceEventFetch({ width: 400, height: 800 }));
    await settle();
    theme.mockRestore();
    await userEvent.press(screen.getByText('Something went wrong, tap to refresh.'));
    await settle();
  };
  await failAndRetry();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Home');

  AuthenticationBloc.instance().emitEvent(new AuthenticationEventLogout(false));
  await settle();
  await failAndRetry();
  expect(screen.getByPlaceholderText('Password')).toBeOnTheScreen();
});
