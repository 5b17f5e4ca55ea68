import { useEffect, useState } from 'react';

/** Most answers are there sooner, and an indicator would only flicker. */
const patience = 400;

/** Whether something has been on its way for so long that it should be seen to be. */
export function useIsSlow(isInFlight: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isInFlight) return undefined;
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isInFlight]);
  return isInFlight && isLong;
}
