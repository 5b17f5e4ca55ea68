import { useEffect, useEffectEvent } from 'react';
import { Listeners } from '../../shared/listeners';

const followers = new Listeners<void>();

export const notifyReviewSent = (): void => followers.notify();

/** Calls `onSent` after the customer has sent a review, anywhere in the app. For lists that depend on ratings. */
export function useOnReviewSent(onSent: () => void): void {
  const hear = useEffectEvent(onSent);
  useEffect(() => followers.add(() => hear()), []);
}
