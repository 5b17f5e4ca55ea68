import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { Pitch } from '../../model/marketplace/pitch';

const period = 10_000;

/**
 * The time that is left until a moment of the shop's clock, in milliseconds. `onReached` runs once for each
 * moment: a shop that does not know yet that it has come is not asked without end.
 */
export function useTimeUntil(
  pitch: Pitch,
  moment: Date | undefined,
  onReached: () => void,
): number {
  const [, refresh] = useReducer((count: number) => count + 1, 0);
  const reach = useEffectEvent(onReached);
  const reached = useRef<number>(undefined);
  const time = moment?.getTime();
  useEffect(() => {
    if (time === undefined) return;
    const timeLeft = () => pitch.timeUntil(new Date(time));
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(count, Math.min(period, timeLeft()));
    };
    const count = () => {
      refresh();
      if (timeLeft() > 0) wait();
      else if (reached.current !== time) {
        reached.current = time;
        reach();
      }
    };
    wait();
    return () => clearTimeout(timer);
  }, [pitch, time]);
  return pitch.timeUntil(moment);
}
