import { act, render, screen, userEvent } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard } from 'react-native';
import { addressBook } from '../platform/address_book.fake';
import { appLifecycle } from '../platform/app_lifecycle.fake';
import { messages } from '../platform/messages.fake';
import { pageRoute } from '../shared/navigation/page_route';
import { installErrorHandler } from '../shared/error_reporter';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { SendInvitesPage } from './send_invites_page';

const page = pageRoute('first', async () => () => <SendInvitesPage message="" />);

test('offers to share the invitation link if reading the contacts fails, and reads them again after a tap on the error', async () => {
  const { calls } = await localShop();
  installErrorHandler(() => {});
  addressBook.contacts = [{ name: 'Ada Lovelace', phones: ['07700 900123'], emails: [] }];
  jest.spyOn(addressBook, 'read').mockRejectedValueOnce(new Error('The device is busy'));
  await render(<AppNavigation first={page} />);
  await settle();
  expect(screen.queryByText('No contacts')).toBeNull();
  expect(screen.getByText('Share link')).toBeTruthy();
  await userEvent.setup().press(screen.getByText(/tap to refresh/));
  await settle();
  expect(screen.getByText('Ada Lovelace')).toBeTruthy();
  expect(calls).toEqual(['POST buddy/inviteFriends/copyInvite']);
});

test.each(['Invite Ada Lovelace', 'Share link'])(
  'opens only one message on a double tap on "%s"',
  async (name) => {
    await localShop();
    messages.reset();
    addressBook.contacts = [{ name: 'Ada Lovelace', phones: ['07700 900123'], emails: [] }];
    await render(<AppNavigation first={page} />);
    await settle();
    const button = screen.getByRole('button', { name });
    await userEvent.setup().press(button);
    await userEvent.setup().press(button);
    expect(messages.written).toHaveLength(1);
  },
);

test('closes the keyboard if the device is unable to send an invitation, so that the "Share link" button appears', async () => {
  await localShop();
  addressBook.contacts = [{ name: 'Ada Lovelace', phones: ['07700 900123'], emails: [] }];
  await render(<AppNavigation first={page} />);
  await settle();
  const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { duration: 0, endCoordinates }));
  expect(screen.queryByText('Share link')).toBeNull();
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  messages.canSend = false;
  await userEvent.setup().press(screen.getByRole('button', { name: 'Invite Ada Lovelace' }));
  expect(dismiss).toHaveBeenCalled();
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', { duration: 0, endCoordinates }));
  expect(screen.getByText('Share link')).toBeTruthy();
});

test('reads the contacts after access was granted in the settings, and prompts for access only once', async () => {
  await localShop();
  addressBook.reset();
  addressBook.access = false;
  addressBook.contacts = [{ name: 'Ada Lovelace', phones: ['07700 900123'], emails: [] }];
  await render(<AppNavigation first={page} />);
  await settle();
  appLifecycle.resume();
  await settle();
  expect(screen.getByText('Open Settings')).toBeTruthy();
  expect(addressBook.refusals).toBe(1);
  addressBook.access = true;
  appLifecycle.resume();
  await settle();
  expect(screen.getByText('Ada Lovelace')).toBeTruthy();
});
