import { universalLinks } from '../platform/universal_links';
import { afterFrame } from '../shared/after_frame';
import { createCustomerGuard } from '../shared/customer_guard';
import { createDoubleTapFilter } from '../shared/double_taps';
import { singleton } from '../shared/singletons';
import { HttpService } from './http_service';

interface Source<T> {
  /** Returns the link or notification that launched the app, if any. */
  initial(): Promise<T | undefined>;
  /** Called once `initial` was delivered, so that the next launch doesn't return it again. */
  forgetInitial?(): void;
  onLater(listener: (item: T) => void): () => void;
}

interface Arrival<T> {
  readonly item: T;
  readonly wasOpen: boolean;
}

type Receiver<T> = (item: T, wasOpen: boolean) => void;

/**
 * Holds the latest opened link or notification until a customer is signed in, then delivers it. If the session proves
 * to have expired, the opened page stays empty: the item is delivered again after the next sign-in.
 */
export class Arrivals<T> {
  private waiting: Arrival<T> | undefined;
  private handedOver:
    | { arrival: Arrival<T>; acceptedResponses: number; isSameCustomer: () => boolean }
    | undefined;
  private receivers: { receive: Receiver<T> }[] = [];
  private readonly stopListening: () => void;

  constructor(private readonly source: Source<T>) {
    this.stopListening = source.onLater((item) => this.take({ item, wasOpen: true }));
    source.initial().then(
      (item) => {
        const isLatest = !this.waiting && !this.handedOver;
        if (item !== undefined && isLatest) this.take({ item, wasOpen: false });
      },
      (error: unknown) =>
        console.log(`The link or message that launched the app is unknown: ${String(error)}`),
    );
  }

  /** Delivers items until the returned function is called. Call that when the session ends. */
  deliverTo(receive: Receiver<T>): () => void {
    const entry = { receive };
    this.receivers = [entry, ...this.receivers];
    this.handOver();
    return () => {
      this.receivers = this.receivers.filter((other) => other !== entry);
      const { arrival, acceptedResponses, isSameCustomer } = this.handedOver ?? {};
      const hadNoResponse = acceptedResponses === HttpService.instance().acceptedResponses;
      // No response was accepted since the delivery, so the session had expired: deliver the item again after the next
      // sign-in. Not if the customer has signed out, since the next one may be somebody else.
      if (isSameCustomer?.() && hadNoResponse) this.waiting ??= arrival;
      this.handedOver = undefined;
    };
  }

  /** Drops the waiting item, so that the next customer doesn't get it. */
  forget(): void {
    this.waiting = undefined;
  }

  dispose(): void {
    this.stopListening();
  }

  private take(arrival: Arrival<T>): void {
    this.waiting = arrival;
    this.handOver();
  }

  private handOver(): void {
    // Wait until the page that is just opening is visible, so that the item opens on top of it.
    afterFrame(() => {
      const { waiting: arrival, receivers } = this;
      if (!arrival || !receivers[0]) return;
      this.waiting = undefined;
      const { acceptedResponses } = HttpService.instance();
      this.handedOver = { arrival, acceptedResponses, isSameCustomer: createCustomerGuard() };
      if (!arrival.wasOpen) this.source.forgetInitial?.();
      receivers[0].receive(arrival.item, arrival.wasOpen);
    });
  }
}

/**
 * Ignores the second of a double tap on a link, such as in an email: the email app stays visible until this app opens.
 */
function onOpenedOnce(listener: (link: string) => void): () => void {
  let latest: { link: string; isFirstTap: () => boolean } | undefined;
  return universalLinks.onLink((link) => {
    if (latest?.link !== link) latest = { link, isFirstTap: createDoubleTapFilter() };
    if (latest.isFirstTap()) listener(link);
  });
}

export const openedLinks = singleton(
  'app',
  () =>
    new Arrivals<string>({
      initial: () => universalLinks.initialLink(),
      forgetInitial: () => universalLinks.forgetInitialLink(),
      onLater: onOpenedOnce,
    }),
);
