import { useEffect, useState } from 'react';

/**
 * How long a request is in flight before a spinner is shown, in milliseconds. Most responses arrive sooner: a spinner
 * would only flicker.
 */
const delay = 400;

/** Returns true once a request has been in flight for 400 ms. Show a spinner only then. */
export function useIsSlow(isInFlight: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isInFlight) return undefined;
    const timer = setTimeout(() => setIsLong(true), delay);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isInFlight]);
  return isInFlight && isLong;
}
