import { useEffect, useState } from 'react';

/**
 * How long a request is in flight before a spinner is shown, in milliseconds. Most responses arrive sooner: a spinner
 * would only flicker.
 */
const delay = 400;

/** Returns true once a request has been in flight for 400 ms. Show a spinner only then. */
export function useIsSlow(isInFlight: boolean): boolean {
  const [hasDelayPassed, setHasDelayPassed] = useState(false);
  useEffect(() => {
    if (!isInFlight) return undefined;
    const timer = setTimeout(() => setHasDelayPassed(true), delay);
    return () => {
      clearTimeout(timer);
      setHasDelayPassed(false);
    };
  }, [isInFlight]);
  return isInFlight && hasDelayPassed;
}
