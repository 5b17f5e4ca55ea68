import { useCallback, useEffect, useRef, useState } from 'react';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { screen } from '../../platform/screen';
import { HeapService } from '../../services/heap_service';
import { PageTimerService } from '../../services/page_timer_service';
import type { TimedPage } from '../../services/page_timer_service';
import { pageTimerServiceProvider } from '../../top_level_providers';
import { useRouteObserver } from './page_context';
import { useProvider } from '../../shared/provider_container';

interface PageOptions {
  readonly pageName: string;
  /** The event to track when the page opens. */
  readonly viewEvent?: string;
  readonly viewProperties?: () => EventProperties;
  readonly pageUrl?: string;
  readonly pageRoute?: string;
  /**
   * By default, the page's timer restarts when the page opens. Set to false if other code starts the timer, such as the
   * code that selects a tab.
   */
  readonly resetTimersOnInit?: boolean;
  /**
   * True uses the timer that the tabs and other pages share. Analytics then get only one `first_page_interaction` for
   * all these pages together.
   */
  readonly sharesTimer?: boolean;
}

/** Returns the size and orientation of the screen, in the format that analytics expect. */
export function pageProperties(): Record<string, string> {
  const { width, height } = screen.size();
  return {
    orientation: width > height ? 'landscape' : 'portrait',
    'Page Dimensions': `${Math.trunc(width)}x${Math.trunc(height)}`,
  };
}

/**
 * Measures how long the customer looks at a page. Call this in every page. After a sheet with its own timer has closed,
 * call the returned function to restart the page's timer.
 */
export function usePageAnalytics(options: PageOptions): () => void {
  const sharedTimer = useProvider(pageTimerServiceProvider);
  const [timer] = useState(() => (options.sharesTimer ? sharedTimer : new PageTimerService()));
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });

  const [page] = useState<TimedPage>(() => ({
    pageProperties,
    pageUrl: () => latest.current.pageUrl,
    pageRoute: () => latest.current.pageRoute,
  }));
  const { pageName } = options;

  useEffect(() => {
    timer.setTimerForPage(pageName, page);
    if (latest.current.resetTimersOnInit ?? true) timer.resetTimer(pageName);
    return () => timer.cancelTimer(pageName, page);
  }, [page, pageName, timer]);

  useEffect(() => {
    const { viewEvent, viewProperties: properties } = latest.current;
    if (viewEvent) HeapService.instance().track(viewEvent, properties && { properties });
  }, []);

  useRouteObserver({
    didPopNext: () => {
      // Register this page again. If the page above it had the same name, such as another wine's page, that page has
      // replaced this registration.
      timer.setTimerForPage(pageName, page);
      timer.resetTimer(pageName);
    },
  });
  return useCallback(() => timer.returnTo(pageName), [pageName, timer]);
}
