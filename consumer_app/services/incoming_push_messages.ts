import { appBadge } from '../platform/app_badge';
import { preferences } from '../platform/preferences';
import { pushMessages } from '../platform/push_messages';
import type { PushData, PushMessage } from '../platform/push_messages';
import { reportError } from '../shared/error_reporter';
import { Listeners } from '../shared/listeners';
import { singleton } from '../shared/singletons';
import { AuthService } from './auth_service';
import { OpenedItems } from './opened_links';
import { SeenMessages } from './seen_messages';

const skipDuplicates =
  (listener: (data: PushData) => void) =>
  (message: PushMessage): void =>
    void SeenMessages.instance()
      .isNew(message)
      .then((isNew) => isNew && listener(message.data));

const lastCustomerKey = 'lastCustomer';

/** The customer who was signed in last. A notification that is tapped on the login page is for them. */
const lastCustomer = singleton('app', () => {
  const customer: { id?: string } = {};
  preferences.readText(lastCustomerKey).then((id) => void (customer.id ??= id), reportError);
  return customer;
});

/** Notifications that the customer has tapped. */
export const openedMessages = singleton(
  'app',
  () =>
    new OpenedItems<PushData>({
      async initial() {
        // Load the last customer's id now, so that the next sign-in can compare it.
        lastCustomer();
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
 * customer is signed in, not at sign-out: this also drops a tapped notification that was for the previous customer.
 */
export const clearMessagesAtSignOut = singleton('customer', () => {
  const last = lastCustomer();
  const id = String(AuthService.instance().customer?.id);
  if (last.id !== undefined && last.id !== id) openedMessages().forget();
  last.id = id;
  preferences.writeText(lastCustomerKey, id).catch(reportError);
  return {
    dispose() {
      Promise.all([appBadge.clear(), pushMessages.forgetCustomer()]).catch(reportError);
    },
  };
});
