import { singleton } from './singletons';

/** Identifies the session: returns the same object until the customer signs out, or another one signs in. */
const presentCustomer = singleton('customer', () => ({}));
/** For each event, the result of `presentCustomer` when it was emitted. */
const askedBy = new WeakMap<object, object>();

/** How often `cancelEvents` was called. */
let cancellations = 0;
/** For each event, the value of `cancellations` when it was emitted. If that has increased, the event is cancelled. */
const cancelledBefore = new WeakMap<object, number>();
/** Events that were marked by `followUp`, and are not yet emitted. */
const followUps = new WeakSet<object>();

/** Stores which customer has caused the event, so that its requests are never sent in the next customer's session. */
export function tagWithCustomer(event: object): void {
  if (followUps.delete(event)) return;
  askedBy.set(event, presentCustomer());
  cancelledBefore.set(event, cancellations);
}

/**
 * Cancels every event that the customer has caused so far. Called when they tap "Cancel" in the password prompt, or
 * when the session ends.
 */
export const cancelEvents = (): void => void (cancellations += 1);

export const isCancelled = (event: object): boolean =>
  (cancelledBefore.get(event) ?? cancellations) < cancellations;

/** For an event that is handled without being emitted: it belongs to the customer of `cause`, and is cancelled with it. */
export function tagLike<E extends object>(event: E, cause: object): E {
  askedBy.set(event, askedBy.get(cause) ?? presentCustomer());
  cancelledBefore.set(event, cancelledBefore.get(cause) ?? cancellations);
  return event;
}

/**
 * Marks an event that the app emits because of another one, such as a reload after a change. It is cancelled together
 * with `cause`: otherwise the reload would open the password prompt again.
 */
export function followUp<E extends object>(event: E, cause: object): E {
  followUps.add(event);
  return tagLike(event, cause);
}

/** True if the customer who caused the event has signed out since, or another one has signed in. */
export const isFromPreviousCustomer = (event: object): boolean => {
  const customer = askedBy.get(event);
  return customer !== undefined && customer !== presentCustomer();
};

/**
 * Detects that another customer has signed in while a request was in flight. Call this before the request. The returned
 * function returns false once the customer has signed out, or another one has signed in: then drop the response.
 */
export const createCustomerGuard = (): (() => boolean) => {
  const customer = presentCustomer();
  return () => customer === presentCustomer();
};
