import { HeapEventTrack } from '../blocs/events/bloc_heap_event';
import { scriptedBackEnd } from '../testing/back_end';
import { PageTimerService } from './page_timer_service';

const page = (url: string) => ({ pageProperties: () => ({}), pageUrl: () => url });

test('only the page in front counts, also above one of the same name', () => {
  jest.useFakeTimers();
  const { tracked } = scriptedBackEnd({});
  const timer = new PageTimerService();
  for (const url of ['wines/rioja', 'wines/malbec']) {
    timer.setTimerForPage('wine', page(url));
    timer.resetTimer('wine');
    jest.advanceTimersByTime(5_000);
  }
  jest.advanceTimersByTime(15_000);
  const pages = tracked.flatMap((event) =>
    event instanceof HeapEventTrack && event.eventName === 'page_interaction'
      ? event.properties?.().page_url
      : [],
  );
  expect(pages).toEqual(['wines/malbec', 'wines/malbec']);
});
