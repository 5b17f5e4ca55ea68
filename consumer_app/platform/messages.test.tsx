import { sendSMSAsync } from 'expo-sms';
import { messages } from './messages';

jest.mock('expo-sms', () => ({ isAvailableAsync: async () => true, sendSMSAsync: jest.fn() }));

test.each([
  ['an iPhone could not send the SMS', 'ERR_S_MS_SENDING', 'written'],
  ['an iPhone still shows another SMS', 'ERR_S_MS_PENDING', 'written'],
  ['an Android phone has no SMS app', 'ERR_MISSING_SMS_APP', 'failed'],
])('throws only if the device has no SMS app: %s', async (_, code, outcome) => {
  jest.mocked(sendSMSAsync).mockRejectedValueOnce(Object.assign(new Error(), { code }));
  const writing = messages.writeSms('Hello', '07700 900123');
  const result = await writing.then(
    () => 'written',
    () => 'failed',
  );
  expect(result).toBe(outcome);
});
