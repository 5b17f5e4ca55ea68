import type { SeedAddress } from '../seed/customer.ts';

export interface Terms {
  bottles: number;
  /** The number of months between two cases. */
  months: number;
}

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
 * Returns an error message if the law forbids moving a subscription to the new address. The app recognises these
 * messages by their text.
 */
export function findLegalObjection(
  from: SeedAddress | undefined,
  to: SeedAddress,
  terms: Terms,
): string | undefined {
  const [before, after] = [from, to].map((each) => each?.subscriptionEligibility?.stateName);
  if (!canShipTo(to, terms)) return `Invalid state subscription settings: ${after}`;
  const isElsewhere = before !== undefined && after !== undefined && before !== after;
  return isElsewhere ? 'New address must be in same state as old address' : undefined;
}
