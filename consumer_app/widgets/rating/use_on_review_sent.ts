import { useEffect, useEffectEvent } from 'react';
import { Listeners } from '../../shared/listeners';

const listeners = new Listeners<void>();

export const notifyReviewSent = (): void => listeners.notify();

/** Calls `onSent` after the customer has sent a review, anywhere in the app. For lists that depend on ratings. */
export function useOnReviewSent(onSent: () => void): void {
  const notify = useEffectEvent(onSent);
  useEffect(() => listeners.add(() => notify()), []);
}
