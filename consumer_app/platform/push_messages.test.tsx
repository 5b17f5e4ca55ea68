import { pushMessages } from './push_messages';

const mockPhone = { isOnline: true, token: 1, tray: 3 };
jest.mock('expo-notifications/build/dismissAllNotificationsAsync', () => ({
  dismissAllNotificationsAsync: async () => void (mockPhone.tray = 0),
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getToken: async () => `token ${mockPhone.token}`,
  async deleteToken() {
    if (!mockPhone.isOnline) throw new Error('SERVICE_NOT_AVAILABLE');
    mockPhone.token += 1;
  },
}));

test('a token never serves the next customer, also when somebody signs out without a connection', async () => {
  expect(await pushMessages.token()).toBe('token 1');
  mockPhone.isOnline = false;
  await pushMessages.forgetCustomer();
  expect(mockPhone.tray).toBe(0);
  expect(await pushMessages.token()).toBeUndefined();
  mockPhone.isOnline = true;
  expect(await pushMessages.token()).toBe('token 2');
  // The one at the sign-out, and the question at the next start.
  void pushMessages.forgetCustomer();
  expect(await pushMessages.token()).toBe('token 3');
  expect(await pushMessages.token()).toBe('token 3');
});
