import { createContext, useContext, useEffect, useRef } from 'react';
import { visiblePage, observePage } from '../../shared/navigation/live_pages';
import type { LivePage, PageObserver } from '../../shared/navigation/live_pages';
import { navigationRef, rootNavigator } from '../../shared/navigation/page_navigator';
import type { PageNavigator } from '../../shared/navigation/page_navigator';

interface PageContextValue {
  readonly page: LivePage;
  readonly navigator: PageNavigator;
}

export const PageContext = createContext<PageContextValue | undefined>(undefined);

/** The navigator that holds the page in which this is called. */
export const useNavigator = (): PageNavigator =>
  useContext(PageContext)?.navigator ?? rootNavigator;

/** Says at any moment whether the customer looks at this page. A sheet or a dialog does not cover it. */
export function useIsPageVisible(): () => boolean {
  const page = useContext(PageContext)?.page;
  return () => page !== undefined && visiblePage(navigationRef.getRootState()) === page;
}

/** Tells a view when its page was closed or came back to the front. Sheets do not cover a page. */
export function useRouteObserver(observer: PageObserver): void {
  const id = useContext(PageContext)?.page.id;
  const latest = useRef(observer);
  useEffect(() => {
    latest.current = observer;
  });
  useEffect(() => {
    if (id === undefined) return;
    const stop = observePage(id, {
      didPop: () => latest.current.didPop?.(),
      didPopNext: () => latest.current.didPopNext?.(),
    });
    // A page's views go before it is told that it was closed.
    return () => queueMicrotask(stop);
  }, [id]);
}
