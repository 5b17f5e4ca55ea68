import type { SeedAddress } from '../seed/customer.ts';

export interface Terms {
  bottles: number;
  /** Between two cases. */
  months: number;
}

/** Whether the laws where an address is let such a subscription go there. */
export function takes(
  { subscriptionEligibility }: SeedAddress,
  { bottles, months }: Terms,
): boolean {
  if (!subscriptionEligibility) return true;
  const { subscriptionsAllowed, maxBottles = Infinity, minFrequency = 0 } = subscriptionEligibility;
  return subscriptionsAllowed && bottles <= maxBottles && months >= minFrequency;
}

/** In the words by which the app tells these refusals from all others. */
export function lawsAgainst(
  from: SeedAddress | undefined,
  to: SeedAddress,
  terms: Terms,
): string | undefined {
  const [before, after] = [from, to].map((each) => each?.subscriptionEligibility?.stateName);
  if (!takes(to, terms)) return `Invalid state subscription settings: ${after}`;
  const isElsewhere = before !== undefined && after !== undefined && before !== after;
  return isElsewhere ? 'New address must be in same state as old address' : undefined;
}
