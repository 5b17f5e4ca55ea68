import { singleton } from './singletons';

const presentCustomer = singleton('customer', () => ({}));
const askedBy = new WeakMap<object, object>();

let cancellations = 0;
/** How often the customer had cancelled before they caused each event. */
const cancelledBefore = new WeakMap<object, number>();
const followUps = new WeakSet<object>();

/** What a bloc is asked for belongs to whoever uses the app then. */
export function tagWithCustomer(event: object): void {
  askedBy.set(event, presentCustomer());
  if (!followUps.delete(event)) cancelledBefore.set(event, cancellations);
}

/** "Cancel" in the password prompt also cancels all other events that the customer has caused so far. */
export const cancelEvents = (): void => void (cancellations += 1);

export const isCancelled = (event: object): boolean =>
  (cancelledBefore.get(event) ?? cancellations) < cancellations;

/**
 * Marks an event that the app emits after another one, such as a reload after a change. Cancelled together with `cause`, or the
 * reload would prompt for the password again.
 */
export function followUp<E extends object>(event: E, cause: object): E {
  followUps.add(event);
  cancelledBefore.set(event, cancelledBefore.get(cause) ?? cancellations);
  return event;
}

/** Whether somebody has asked for it who has signed out since. It is not done in the name of the next customer. */
export const isFromPreviousCustomer = (event: object): boolean => {
  const customer = askedBy.get(event);
  return customer !== undefined && customer !== presentCustomer();
};

/** Notes who uses the app. What it gives tells later whether that is still so. */
export const createCustomerGuard = (): (() => boolean) => {
  const customer = presentCustomer();
  return () => customer === presentCustomer();
};
