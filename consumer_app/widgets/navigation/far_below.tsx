import { useNavigationState } from '@react-navigation/native';
import { createContext, startTransition, useContext, useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { afterFrame } from '../../shared/after_frame';
import { livePage, pageIdOf } from '../../shared/navigation/live_pages';
import { PageContext } from './page_context';

/** Whether the page that holds this lies so many steps back that it need not be whole. */
export const FarBelow = createContext(false);

/** By then the page that has just opened has been painted with its data. */
export const farBelowDelay = 1000;

/** With fewer above, a page would still be empty when somebody swipes back twice. */
const pagesAboveFar = 3;

/**
 * How many pages of the same stack lie above this one, where three stand for any more: so a page is rendered again for
 * the next three only. A sheet leaves the page below in sight.
 */
export function usePagesAbove(): number {
  const id = useContext(PageContext)?.page.id;
  return useNavigationState(({ routes }) => {
    let above = 0;
    for (let place = routes.length - 1; place >= 0 && above < pagesAboveFar; place--) {
      const routeId = pageIdOf(routes[place]!);
      if (routeId === id) break;
      if (!livePage(routeId)?.overlay) above += 1;
    }
    return above;
  });
}

/**
 * Customers go from person to person, and from wine to wine, and leave a long row of pages behind. With all that they
 * hold, each next one would open more slowly. So what is in a `KeptPlace` goes while its page is far below. It is back
 * while two other pages still cover it.
 */
export function FarBelowScope({ children }: { children: ReactNode }) {
  const pagesAbove = usePagesAbove();
  const shallRest = pagesAbove === pagesAboveFar;
  const [isFarBelow, setIsFarBelow] = useState(false);
  if (isFarBelow && pagesAbove === 0) setIsFarBelow(false);

  useEffect(() => {
    if (shallRest === isFarBelow) return undefined;
    let isLate = false;
    const change = () => {
      if (!isLate) startTransition(() => setIsFarBelow(shallRest));
    };
    const timer = shallRest ? setTimeout(change, farBelowDelay) : undefined;
    if (!shallRest) afterFrame(change);
    return () => {
      isLate = true;
      clearTimeout(timer);
    };
  }, [isFarBelow, shallRest]);
  return <FarBelow value={isFarBelow}>{children}</FarBelow>;
}
