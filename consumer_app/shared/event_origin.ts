import { createCustomerGuard } from './customer_guard';

/**
 * Which customer has caused an event, and when. Used to stop requests for cancelled events, and for events of a
 * previous customer.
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
 * Records which customer has caused the event, and when. Call this when a bloc receives an event. An event that "Retry"
 * emits again gets a new origin, so an earlier "Cancel" no longer stops it.
 */
export function recordOrigin(event: object): void {
  const isFollowUp = followUps.delete(event);
  // An event that was marked by `followUp` keeps the origin of its cause.
  if (!isFollowUp) origins.set(event, currentOrigin());
}

/**
 * Cancels every event that the customer has caused so far. Called when they cancel the password prompt, or when the
 * session ends.
 */
export const cancelEvents = (): void => void (cancellations += 1);

export const isCancelled = (event: object): boolean =>
  (origins.get(event)?.cancellations ?? cancellations) < cancellations;

/**
 * True if the customer who caused the event has signed out, or another one has signed in. Then send no requests for it.
 */
export const isFromPreviousCustomer = (event: object): boolean =>
  origins.get(event)?.isSameCustomer() === false;

/**
 * Marks an event that the app emits because of another one, such as a reload after a change. If the customer cancels
 * the password prompt, `cause` and this event are both cancelled: otherwise, this event would open the prompt again.
 */
export function followUp<E extends object>(event: E, cause: object): E {
  followUps.add(event);
  return inheritOrigin(event, cause);
}

/** The same as `followUp`, for an event that a bloc handles itself instead of emitting it. */
export function inheritOrigin<E extends object>(event: E, cause: object): E {
  origins.set(event, origins.get(cause) ?? currentOrigin());
  return event;
}
