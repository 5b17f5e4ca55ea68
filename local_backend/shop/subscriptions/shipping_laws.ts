import type { SeedAddress } from '../seed/customer.ts';

export interface Terms {
  bottles: number;
  /** The number of months between two cases. */
  months: number;
}

/** The interval for checking the laws, in months, if an offer gives it only as a text, such as "quarter". */
export const defaultMonths = 3;

/** True if the law at this address allows a subscription with these terms. */
export function canShipTo(
  { subscriptionEligibility }: SeedAddress,
  { bottles, months }: Terms,
): boolean {
  if (!subscriptionEligibility) return true;
  const { subscriptionsAllowed, maxBottles = Infinity, minFrequency = 0 } = subscriptionEligibility;
  return subscriptionsAllowed && bottles <= maxBottles && months >= minFrequency;
}

/**
 * Returns an error message if the law forbids the subscription at the new address, or forbids moving it there from the
 * old address. The app recognises these messages by their text.
 */
export function findLegalObjection(
  from: SeedAddress | undefined,
  to: SeedAddress,
  terms: Terms,
): string | undefined {
  const [oldState, newState] = [from, to].map((each) => each?.subscriptionEligibility?.stateName);
  if (!canShipTo(to, terms)) return `Invalid state subscription settings: ${newState}`;
  const isOtherState = oldState !== undefined && newState !== undefined && oldState !== newState;
  return isOtherState ? 'New address must be in same state as old address' : undefined;
}
