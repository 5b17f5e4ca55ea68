import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { Pitch } from '../../model/marketplace/pitch';

const interval = 10_000;

/**
 * Returns the milliseconds until `moment`, by the back end's clock. Once that is reached, calls `onReached` every 10
 * seconds, to reload the deal. A single reload isn't enough: its response may be lost, or come from a cache.
 */
export function useTimeUntil(
  pitch: Pitch,
  moment: Date | undefined,
  onReached: () => void,
): number {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const notifyReached = useEffectEvent(onReached);
  const isReached = useRef(false);
  const time = moment?.getTime();
  useEffect(() => {
    if (time === undefined) return;
    const timeLeft = () => pitch.timeUntil(new Date(time));
    let timer: ReturnType<typeof setTimeout>;
    const scheduleTick = () => {
      timer = setTimeout(tick, isReached.current ? interval : Math.min(interval, timeLeft()));
    };
    const tick = () => {
      rerender();
      if (timeLeft() === 0) {
        isReached.current = true;
        notifyReached();
      }
      scheduleTick();
    };
    scheduleTick();
    return () => clearTimeout(timer);
  }, [pitch, time]);
  return pitch.timeUntil(moment);
}
