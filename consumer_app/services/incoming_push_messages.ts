import { appBadge } from '../platform/app_badge';
import { pushMessages } from '../platform/push_messages';
import type { PushData, PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { Listeners } from '../shared/listeners';
import { singleton } from '../shared/singletons';
import { OpenedItems } from './opened_links';
import { SeenMessages } from './seen_messages';

const skipDuplicates =
  (listener: (data: PushData) => void) =>
  (message: PushMessage): void =>
    void SeenMessages.instance()
      .isNew(message)
      .then((isNew) => isNew && listener(message.data));

/** Notifications that the customer has tapped. */
export const openedMessages = singleton(
  'app',
  () =>
    new OpenedItems<PushData>({
      async initial() {
        const message = await pushMessages.launchMessage();
        const isNew = message && (await SeenMessages.instance().isNew(message));
        return isNew ? message.data : undefined;
      },
      onLater: (listener) => pushMessages.onOpened(skipDuplicates(listener)),
    }),
);

/**
 * Messages that arrive while the app is in the foreground. The push service buffers them until the first call of this
 * function. So call it even if no customer is signed in: otherwise, the next customer would get them.
 */
export const receivedMessages = singleton('app', () => {
  const receivers = new Listeners<PushData>();
  const dispose = pushMessages.onForeground(skipDuplicates((data) => receivers.notify(data)));
  return { deliverTo: receivers.add, dispose };
});

/**
 * When the customer signs out, stops their notifications and removes those already shown. Call this as soon as a
 * customer is signed in, not at sign-out.
 */
export const clearMessagesAtSignOut = singleton('customer', () => ({
  dispose() {
    openedMessages().forget();
    Promise.all([appBadge.clear(), pushMessages.forgetCustomer()]).catch(reportError);
  },
}));
