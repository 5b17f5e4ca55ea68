import { universalLinks } from '../platform/universal_links';
import { afterFrame } from '../shared/after_frame';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { createDoubleTapFilter } from '../shared/double_taps';
import { singleton } from '../shared/singletons';
import { HttpService } from './http_service';

interface Source<T> {
  /** Returns the link or notification that launched the app, if any. */
  initial(): Promise<T | undefined>;
  /** Called when the link or notification from `initial` is delivered. From then on, `initial` must not return it. */
  forgetInitial?(): void;
  onLater(listener: (item: T) => void): () => void;
}

interface OpenedItem<T> {
  readonly item: T;
  readonly wasAppOpen: boolean;
}

type Receiver<T> = (item: T, wasAppOpen: boolean) => void;

/**
 * Holds the latest link or notification that the customer has opened, and delivers it once a customer is signed in. If
 * their session turns out to have expired, delivers it again after they have signed in again.
 */
export class OpenedItems<T> {
  private pending: OpenedItem<T> | undefined;
  private delivered:
    | { opened: OpenedItem<T>; acceptedResponses: number; isSameCustomer: () => boolean }
    | undefined;
  private receivers: { receive: Receiver<T> }[] = [];
  private readonly stopListening: () => void;

  constructor(private readonly source: Source<T>) {
    this.stopListening = source.onLater((item) => this.accept({ item, wasAppOpen: true }));
    source.initial().then(
      (item) => {
        const isLatest = !this.pending && !this.delivered;
        if (item !== undefined && isLatest) this.accept({ item, wasAppOpen: false });
      },
      (error: unknown) =>
        console.log(`The link or message that launched the app is unknown: ${String(error)}`),
    );
  }

  /**
   * Delivers links or notifications to `receive` until the returned function is called. Call that function when the
   * session ends.
   */
  deliverTo(receive: Receiver<T>): () => void {
    const entry = { receive };
    this.receivers = [entry, ...this.receivers];
    this.deliverPending();
    return () => {
      this.receivers = this.receivers.filter((other) => other !== entry);
      const { opened, acceptedResponses, isSameCustomer } = this.delivered ?? {};
      const hadNoResponse = acceptedResponses === HttpService.instance().acceptedResponses;
      // If the session had already expired when the link or notification was opened, no request has succeeded since,
      // and the opened page is empty. Open that page again after the next sign-in, unless the customer has signed out.
      if (isSameCustomer?.() && hadNoResponse) this.pending ??= opened;
      this.delivered = undefined;
    };
  }

  /** Drops the waiting notification. Not called for links: those may open for any customer. */
  forget(): void {
    this.pending = undefined;
  }

  dispose(): void {
    this.stopListening();
  }

  private accept(opened: OpenedItem<T>): void {
    this.pending = opened;
    this.deliverPending();
  }

  private deliverPending(): void {
    // Wait for the next frame: a page that is already opening would otherwise cover the page of the link or
    // notification.
    afterFrame(() => {
      const { pending: opened, receivers } = this;
      if (!opened || !receivers[0]) return;
      this.pending = undefined;
      const { acceptedResponses } = HttpService.instance();
      this.delivered = { opened, acceptedResponses, isSameCustomer: createCustomerGuard() };
      if (!opened.wasAppOpen) this.source.forgetInitial?.();
      receivers[0].receive(opened.item, opened.wasAppOpen);
    });
  }
}

/**
 * Ignores the second tap of a double tap on a link in another app, such as in an email. The other app receives both
 * taps, since it stays visible until this app opens.
 */
function onLinkTapped(listener: (link: string) => void): () => void {
  let latest: { link: string; isFirstTap: () => boolean } | undefined;
  return universalLinks.onLink((link) => {
    if (latest?.link !== link) latest = { link, isFirstTap: createDoubleTapFilter() };
    if (latest.isFirstTap()) listener(link);
  });
}

export const openedLinks = singleton(
  'app',
  () =>
    new OpenedItems<string>({
      initial: () => universalLinks.initialLink(),
      forgetInitial: () => universalLinks.forgetInitialLink(),
      onLater: onLinkTapped,
    }),
);
