import { appBadge } from '../platform/app_badge';
import { pushMessages } from '../platform/push_messages';
import type { PushData, PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { Listeners } from '../shared/listeners';
import { singleton } from '../shared/singletons';
import { Arrivals } from './arrivals';
import { SeenMessages } from './seen_messages';

const onlyNew =
  (listener: (data: PushData) => void) =>
  (message: PushMessage): void =>
    void SeenMessages.instance()
      .isNew(message)
      .then((isNew) => isNew && listener(message.data));

/** Notifications that were tapped. */
export const openedMessages = singleton(
  'app',
  () =>
    new Arrivals<PushData>({
      async initial() {
        const message = await pushMessages.launchMessage();
        const isNew = message && (await SeenMessages.instance().isNew(message));
        return isNew ? message.data : undefined;
      },
      onLater: (listener) => pushMessages.onOpened(onlyNew(listener)),
    }),
);

/**
 * Messages that come while the app is in front. They are listened to until it ends: what comes while nobody is signed
 * in would otherwise be kept for the next customer.
 */
export const receivedMessages = singleton('app', () => {
  const receivers = new Listeners<PushData>();
  const dispose = pushMessages.onForeground(onlyNew((data) => receivers.notify(data)));
  return { deliverTo: receivers.add, dispose };
});

/** For whom the device gets messages. Once they have left, the next customer sees nothing of theirs. */
export const messageReceiver = singleton('customer', () => ({
  dispose() {
    openedMessages().forget();
    Promise.all([appBadge.clear(), pushMessages.forgetCustomer()]).catch(reportError);
  },
}));
