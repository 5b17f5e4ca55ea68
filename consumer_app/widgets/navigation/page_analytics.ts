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
  /** The page's name in analytics. */
  readonly pageName: string;
  /** Tells analytics that the page was opened … */
  readonly viewEvent?: string;
  /** … and what it was opened for. */
  readonly viewProperties?: () => EventProperties;
  readonly pageUrl?: string;
  readonly pageRoute?: string;
  /** False for a page whose opener has already started the timer. */
  readonly resetTimersOnInit?: boolean;
  /** For the tabs and what belongs to them: all of these have one first interaction. */
  readonly sharesTimer?: boolean;
}

/** How much of the screen a page has, as analytics want it. */
export function pageProperties(): Record<string, string> {
  const { width, height } = screen.size();
  return {
    orientation: width > height ? 'landscape' : 'portrait',
    'Page Dimensions': `${Math.trunc(width)}x${Math.trunc(height)}`,
  };
}

/**
 * Every full page calls this: it measures how long the customer stays while the page is in front. What it
 * gives counts anew, after a sheet with a time of its own.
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
      // The page above may have had the same name.
      timer.setTimerForPage(pageName, page);
      timer.resetTimer(pageName);
    },
  });
  return useCallback(() => timer.returnTo(pageName), [pageName, timer]);
}
