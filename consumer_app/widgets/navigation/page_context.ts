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

/** Returns the navigator of the stack that contains this view. */
export const useNavigator = (): PageNavigator =>
  useContext(PageContext)?.navigator ?? rootNavigator;

/** Returns a function that checks whether this page is the top one. Sheets and dialogs above the page don't count. */
export function useIsPageVisible(): () => boolean {
  const page = useContext(PageContext)?.page;
  return () => page !== undefined && visiblePage(navigationRef.getRootState()) === page;
}

/** Notifies a view when its page was closed, or is on top of its stack again. Sheets above the page don't count. */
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
    // Unsubscribe a moment later: `didPop` can be called just after React has unmounted the views of a closed page.
    return () => queueMicrotask(stop);
  }, [id]);
}
