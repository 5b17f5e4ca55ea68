import { useEffect, useState } from 'react';
import { tabRoutes } from '../../routes/tab_routes';
import { waitForIdle } from '../../shared/wait_for_idle';
import { waitForPagePaint } from '../../shared/pending_pictures';
import { tabItems } from '../../shared/navigation/tab_helper';
import type { TabItem } from '../../shared/navigation/tab_helper';

/**
 * Returns the tabs to render. Starts with the first one. Once that is painted, adds the others one by one while the app
 * is idle, so that they open faster.
 */
export function usePreloadedTabs(): readonly TabItem[] {
  const [count, setCount] = useState(1);
  useEffect(() => {
    let isMounted = true;
    const preloadOthers = async () => {
      await waitForPagePaint();
      for (const [index, item] of tabItems.entries()) {
        // Ignore failures here. The tab's page shows them and offers a retry.
        await tabRoutes[item].load().catch(() => {});
        await waitForIdle();
        if (!isMounted) return;
        setCount(index + 1);
      }
    };
    void preloadOthers();
    return () => {
      isMounted = false;
    };
  }, []);
  return tabItems.slice(0, count);
}
