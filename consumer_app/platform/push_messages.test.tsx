import { Linking, Platform } from 'react-native';
import { pushMessages } from './push_messages';

const mockPhone = { hasWindow: false, isOnline: true, token: 1, tray: 3 };
const mockStore = new Map<string, string>();
jest.mock('@react-native-async-storage/async-storage', () => ({
  getItem: async (key: string) => mockStore.get(key) ?? null,
  setItem: async (key: string, text: string) => void mockStore.set(key, text),
  removeItem: async (key: string) => void mockStore.delete(key),
}));
jest.mock('expo-notifications/build/dismissAllNotificationsAsync', () => ({
  dismissAllNotificationsAsync: async () => void (mockPhone.tray = 0),
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () =>
    mockPhone.hasWindow ? { messageId: '7', data: { alertType: '3' } } : null,
  getToken: async () => `token ${mockPhone.token}`,
  async deleteToken() {
    if (!mockPhone.isOnline) throw new Error('SERVICE_NOT_AVAILABLE');
    mockPhone.token += 1;
  },
}));

test('creates a new push token for the next customer, even if the device was offline at sign-out', async () => {
  expect(await pushMessages.token()).toBe('token 1');
  mockPhone.isOnline = false;
  await pushMessages.forgetCustomer();
  expect(mockPhone.tray).toBe(0);
  expect(await pushMessages.token()).toBeUndefined();
  mockPhone.isOnline = true;
  expect(await pushMessages.token()).toBe('token 2');
  // `forgetCustomer()` and `token()` run at the same time, but must delete the previous token only once.
  void pushMessages.forgetCustomer();
  expect(await pushMessages.token()).toBe('token 3');
  expect(await pushMessages.token()).toBe('token 3');
});

test('deletes the push token at the next launch if the device was offline at sign-out', async () => {
  const token = mockPhone.token;
  mockPhone.isOnline = false;
  await pushMessages.forgetCustomer();
  mockPhone.isOnline = true;
  for (let start = 0; start < 2; start++) {
    jest.resetModules();
    await jest.requireActual('./push_messages').pushMessages.completeSignOut();
  }
  expect(mockPhone.token).toBe(token + 1);
});

test('finds the notification that launched the app, even if JavaScript runs before the window exists', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Linking, 'getInitialURL').mockImplementation(async () => {
    mockPhone.hasWindow = true;
    return null;
  });
  expect(await pushMessages.launchMessage()).toEqual({ id: '7', data: { alertType: '3' } });
});
