import { useEffect, useEffectEvent } from 'react';
import { Listeners } from '../../shared/listeners';

const followers = new Listeners<void>();

export const notifyReviewSent = (): void => followers.notify();

/** For lists that depend on what the customer has rated. Wherever they did that, this runs once it is done. */
export function useOnReviewSent(onSent: () => void): void {
  const hear = useEffectEvent(onSent);
  useEffect(() => followers.add(() => hear()), []);
}
