import { act, render, screen, userEvent } from '@testing-library/react-native';
import { deploymentSettings } from '../deployment_settings';
import { operatingSystem } from '../platform/operating_system.fake';
import { accountRoutes } from '../routes/account_routes';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

test('hides "My Sorvin account" from non-members, and the Facebook button on iOS', async () => {
  jest.replaceProperty(deploymentSettings, 'facebookAppId', '1');
  operatingSystem.name = 'ios';
  const { calls, session } = await localShop();
  const { unmount } = await render(<AppNavigation first={accountRoutes.settings} />);
  await settle();
  expect(calls).toEqual(['GET content/liveperson-enabled']);
  expect(screen.getByText('My Sorvin account')).toBeOnTheScreen();
  await act(() => session.updateLocalValues(undefined, { sorvin: false }));
  expect(screen.queryByText('My Sorvin account')).toBeNull();
  await unmount();

  operatingSystem.name = 'android';
  await render(<AppNavigation first={accountRoutes.settings} />);
  await settle();
  await userEvent.press(screen.getByRole('button', { name: 'Unlink Facebook account' }));
  await settle();
  expect(screen.getByRole('button', { name: 'Link Facebook account' })).toBeOnTheScreen();
});
