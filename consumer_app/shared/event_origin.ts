import { createCustomerGuard } from './create_customer_guard';

/**
 * Describes who caused an event, and when. Used to send no more requests for the event after it was cancelled, or after
 * the customer has signed out.
 */
interface Origin {
  readonly isSameCustomer: () => boolean;
  /** The value of `cancellations` when the event was emitted. */
  readonly cancellations: number;
}

/** The number of calls of `cancelEvents` so far. */
let cancellations = 0;
const origins = new WeakMap<object, Origin>();
/** Events that were marked by `followUp`, and are not yet emitted. */
const followUps = new WeakSet<object>();

const currentOrigin = (): Origin => ({ isSameCustomer: createCustomerGuard(), cancellations });

/**
 * Call this each time a bloc begins to handle an event. Records the current customer as the one who caused the event.
 * If the event was cancelled before, it no longer counts as cancelled, so that "Retry" can emit it again.
 */
export function recordOrigin(event: object): void {
  const isFollowUp = followUps.delete(event);
  // An event that was marked by `followUp` keeps the origin of its cause.
  if (!isFollowUp) origins.set(event, currentOrigin());
}

/**
 * Cancels all events that blocs have received so far, so that their queued changes are not sent. Called when the
 * customer cancels the password prompt, or when the session ends.
 */
export const cancelEvents = (): void => void (cancellations += 1);

export const isCancelled = (event: object): boolean =>
  (origins.get(event)?.cancellations ?? cancellations) < cancellations;

/**
 * True if the customer who caused the event has signed out, or another one has signed in. Send no requests for such an
 * event.
 */
export const isFromPreviousCustomer = (event: object): boolean =>
  origins.get(event)?.isSameCustomer() === false;

/**
 * Marks an event as a result of `cause`, such as a reload after a change. If the customer cancels the password prompt
 * for the change, the reload doesn't open the prompt again.
 */
export function followUp<E extends object>(event: E, cause: object): E {
  followUps.add(event);
  return inheritOrigin(event, cause);
}

/** Like `followUp`, but for an event that isn't emitted, such as one that a bloc passes to its own `eventHandler`. */
export function inheritOrigin<E extends object>(event: E, cause: object): E {
  origins.set(event, origins.get(cause) ?? currentOrigin());
  return event;
}
