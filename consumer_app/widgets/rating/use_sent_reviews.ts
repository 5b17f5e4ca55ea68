import { useEffect, useEffectEvent } from 'react';

const followers = new Set<() => void>();

export function tellOfSentReview(): void {
  for (const hear of [...followers]) hear();
}

/** For lists that depend on what the customer has rated. Wherever they did that, this runs once it is done. */
export function useSentReviews(onSent: () => void): void {
  const hear = useEffectEvent(onSent);
  useEffect(() => {
    const follower = () => hear();
    followers.add(follower);
    return () => void followers.delete(follower);
  }, []);
}
