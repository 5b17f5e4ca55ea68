import { NotificationService } from '../services/notification_service';
import { TavirPushMessage } from './tavir_push_message';

const payload = JSON.stringify({ message: 'Your wine is on its way', alertType: '5' });

test.each([
  ['at the top', { payload }, true],
  ['at the top beside "aps"', { aps: {}, payload }, true],
  ['under "data"', { data: { payload } }, true],
  ['under "data" beside "aps"', { aps: {}, data: { payload } }, false],
  ['nowhere', {}, false],
  ['without a message', { payload: '{"alertType":"5"}' }, false],
  ['with a number instead of a text', { payload: '{"message":5}' }, false],
  ['unreadable', { payload: '{' }, false],
])(
  'parses a push message unless its payload is missing, invalid or in the wrong field: payload %s',
  (_, data, isFound) => {
    expect(TavirPushMessage.fromData(data)?.message).toBe(
      isFound ? 'Your wine is on its way' : undefined,
    );
  },
);

test.each([
  ['5', true],
  ['12', true],
  ['0', false],
  ['7', false],
  ['abc', false],
  [undefined, false],
])('returns whether a message with the alert type %s opens a page: %s', (alertType, hasAction) => {
  const message = new TavirPushMessage({ alertType });
  expect(NotificationService.instance().hasAction(message.alertTypeNum)).toBe(hasAction);
});
