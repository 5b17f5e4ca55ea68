import type { EventProperties } from '../blocs/events/bloc_heap_event';
import { afterFrame } from '../shared/after_frame';
import { HeapService } from './heap_service';

/** The data about a page that is sent to analytics. */
export interface TimedPage {
  pageProperties(): EventProperties;
  pageUrl?(): string | undefined;
  pageRoute?(): string | undefined;
}

const trackingInterval = 10_000;

interface Registration {
  readonly page: TimedPage;
  timer?: ReturnType<typeof setTimeout>;
}

/** The open pages by name, for all instances of the service. Only the page on top has a running timer. */
const registrations = new Map<string, Registration>();

/** If the page on top isn't mounted yet, its name. The timer starts as soon as that page is mounted. */
let awaitedPage: string | undefined;

/** Sends an analytics event for every ten seconds that the customer looks at a page. */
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

  /**
   * Restarts the timer of this page. Call it after the page on top of this one was closed. Waits for the next frame,
   * since the closed page may still be mounted.
   */
  returnTo(pageName: string): void {
    afterFrame(() => this.resetTimer(pageName));
  }

  /** Call this when the page was closed. Keeps the timer of a newer page with the same name. */
  cancelTimer(pageName: string, page: TimedPage): void {
    const registration = registrations.get(pageName);
    if (registration?.page !== page) return;
    stop(registration);
    registrations.delete(pageName);
  }

  private start(pageName: string, registration: Registration): void {
    registration.timer = setTimeout(() => {
      // Ignore this timer if a newer page with the same name has opened, such as a second wine's page.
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
    }, trackingInterval);
  }
}

function stop(registration: Registration): void {
  clearTimeout(registration.timer);
  registration.timer = undefined;
}
