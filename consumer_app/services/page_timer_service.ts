import type { EventProperties } from '../blocs/events/bloc_heap_event';
import { afterFrame } from '../shared/after_frame';
import { HeapService } from './heap_service';

/** What the timer tells analytics about a page. */
export interface TimedPage {
  pageProperties(): EventProperties;
  pageUrl?(): string | undefined;
  pageRoute?(): string | undefined;
}

const interval = 10_000;

interface Registration {
  readonly page: TimedPage;
  timer?: ReturnType<typeof setTimeout>;
}

/** All pages of the app, whichever service times them: only the one in front has a running timer. */
const registrations = new Map<string, Registration>();

/** The page that came to the front before it was made, such as that of a tab. */
let awaitedPage: string | undefined;

/** Tells analytics every ten seconds which page the customer is looking at. */
export class PageTimerService {
  private hasTrackedFirst = false;

  constructor(private readonly heapService: HeapService = HeapService.instance()) {}

  setTimerForPage(pageName: string, page: TimedPage): void {
    registrations.set(pageName, { page });
    if (pageName === awaitedPage) this.resetTimer(pageName);
  }

  resetTimer(pageName: string): void {
    for (const registration of registrations.values()) stop(registration);
    const registration = registrations.get(pageName);
    awaitedPage = registration ? undefined : pageName;
    if (registration) this.start(pageName, registration);
    else console.log(`Timer for ${pageName} not found, unable to reset`);
  }

  /** After a page above it, which can still be there while it gives its answer: the tabs count once it has gone. */
  returnTo(pageName: string): void {
    afterFrame(() => this.resetTimer(pageName));
  }

  /** The page was closed. A page of the same name that opened since keeps its timer. */
  cancelTimer(pageName: string, page: TimedPage): void {
    const registration = registrations.get(pageName);
    if (registration?.page !== page) return;
    stop(registration);
    registrations.delete(pageName);
  }

  private start(pageName: string, registration: Registration): void {
    registration.timer = setTimeout(() => {
      // A page of the same name lies above this one, such as a wine that was opened from a wine.
      if (registrations.get(pageName) !== registration) {
        console.log(`Cancelled timer still getting triggered - ${pageName}`);
        return;
      }
      const { page } = registration;
      const properties = () => ({
        page: pageName,
        seconds_spent_on_page: '10',
        ...page.pageProperties(),
        page_url: page.pageUrl?.(),
        page_route: page.pageRoute?.(),
      });
      if (!this.hasTrackedFirst) {
        this.hasTrackedFirst = true;
        this.heapService.track('first_page_interaction', { properties });
      }
      this.heapService.track('page_interaction', { properties });
      this.resetTimer(pageName);
    }, interval);
  }
}

function stop(registration: Registration): void {
  clearTimeout(registration.timer);
  registration.timer = undefined;
}
