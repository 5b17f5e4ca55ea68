import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { biometrics } from '../platform/biometrics.fake';
import { preferences } from '../platform/preferences.fake';
import { secureStore } from '../platform/secure_store.fake';
import { systemBack } from '../platform/system_back.fake';
import { accountRoutes } from '../routes/account_routes';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

test("keeps exactly one sort order of posts selected, even if the device can't store the choice", async () => {
  preferences.reset();
  jest.spyOn(preferences, 'writeFlag').mockRejectedValue(new Error('The disk is full'));
  secureStore.reset();
  secureStore.failure = new Error('The disk is full');
  const { session } = await localShop();
  await render(<AppNavigation first={accountRoutes.appSettings} />);
  await settle();
  const checkedBoxes = () => screen.getAllByRole('checkbox', { checked: true });
  expect(checkedBoxes()).toEqual([screen.getByRole('checkbox', { name: 'Order by newest reply' })]);
  for (const name of ['Order by newest post', 'Order by newest reply']) {
    await userEvent.press(checkedBoxes()[0]!);
    await settle();
    expect(checkedBoxes()).toEqual([screen.getByRole('checkbox', { name })]);
  }
  await userEvent.press(screen.getByText('Order by newest post'));
  await settle();
  expect(session.getWallPostOrderKey(session.wallPostOrder!)).toBe('NEWEST');
  expect(session.authToken).toBeDefined();
});

test("keeps the fingerprint toggle usable after the system's back action has closed the password prompt", async () => {
  biometrics.reset();
  biometrics.kinds = ['fingerprint'];
  await localShop();
  await render(<AppNavigation first={accountRoutes.appSettings} />);
  await settle();
  const toggle = () => screen.getByLabelText(/^Secure checkout/);
  await fireEvent(toggle(), 'valueChange', true);
  await settle();
  expect(screen.getByText(/^Please enter your password/)).toBeOnTheScreen();
  await act(() => systemBack.press());
  await settle();
  expect(screen.queryByText(/^Please enter your password/)).toBeNull();
  expect(toggle()).toBeEnabled();
});
