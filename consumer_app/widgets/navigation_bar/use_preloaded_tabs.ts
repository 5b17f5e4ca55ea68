import { useEffect, useState } from 'react';
import { tabRoutes } from '../../routes/tab_routes';
import { waitForIdle } from '../../shared/wait_for_idle';
import { waitForPagePaint } from '../../shared/pending_pictures';
import { tabItems } from '../../shared/navigation/tab_helper';
import type { TabItem } from '../../shared/navigation/tab_helper';

/**
 * The tabs to be made before the customer opens them. The first one has the app to itself until it is
 * painted; then the others follow, one in each idle moment.
 */
export function usePreloadedTabs(): readonly TabItem[] {
  const [count, setCount] = useState(1);
  useEffect(() => {
    let isMounted = true;
    const makeOthers = async () => {
      await waitForPagePaint();
      for (const [index, item] of tabItems.entries()) {
        // The page itself tells of a failure, and asks again.
        await tabRoutes[item].load().catch(() => {});
        await waitForIdle();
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
