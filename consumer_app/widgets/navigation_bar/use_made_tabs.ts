import { useEffect, useState } from 'react';
import { tabRoutes } from '../../routes/tab_routes';
import { idleMoment } from '../../shared/idle_moment';
import { pageIsPainted } from '../../shared/picture_arrivals';
import { tabItems } from '../../shared/navigation/tab_helper';
import type { TabItem } from '../../shared/navigation/tab_helper';

/**
 * The tabs to be made before the customer opens them. The first one has the app to itself until it is
 * painted; then the others follow, one in each idle moment.
 */
export function useMadeTabs(): readonly TabItem[] {
  const [count, setCount] = useState(1);
  useEffect(() => {
    let isMounted = true;
    const makeOthers = async () => {
      await pageIsPainted();
      for (const [index, item] of tabItems.entries()) {
        // The page itself tells of a failure, and asks again.
        await tabRoutes[item].load().catch(() => {});
        await idleMoment();
        if (!isMounted) return;
        setCount(index + 1);
      }
    };
    void makeOthers();
    return () => {
      isMounted = false;
    };
  }, []);
  return tabItems.slice(0, count);
}
