import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import type { HeapEvent } from '../blocs/events/bloc_heap_event';
import { scriptedBackEnd } from '../testing/back_end';
import { PageTimerService } from './page_timer_service';

const page = (url: string) => ({ pageProperties: () => ({}), pageUrl: () => url });

const trackedUrls = (tracked: readonly HeapEvent[]) =>
  tracked.flatMap((event) =>
    event instanceof HeapEventTrack && event.eventName === 'page_interaction'
      ? event.properties?.().page_url
      : [],
  );

test('tracks the time on the visible page only, even if the page behind it has the same name', () => {
  jest.useFakeTimers();
  const { tracked } = scriptedBackEnd({});
  const timer = new PageTimerService();
  for (const url of ['wines/rioja', 'wines/malbec']) {
    timer.setTimerForPage('wine', page(url));
    timer.resetTimer('wine');
    jest.advanceTimersByTime(5_000);
  }
  jest.advanceTimersByTime(15_000);
  expect(trackedUrls(tracked)).toEqual(['wines/malbec', 'wines/malbec']);
});

test('tracks the time on a tab even if the tab was selected before its page was mounted', () => {
  jest.useFakeTimers();
  const { tracked } = scriptedBackEnd({});
  const timer = new PageTimerService();
  for (const url of ['first', 'second']) {
    const tab = page(url);
    timer.resetTimer('search');
    timer.setTimerForPage('search', tab);
    jest.advanceTimersByTime(10_000);
    timer.cancelTimer('search', tab);
  }
  expect(trackedUrls(tracked)).toEqual(['first', 'second']);
});
