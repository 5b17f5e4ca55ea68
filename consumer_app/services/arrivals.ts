import { universalLinks } from '../platform/universal_links';
import { afterFrame } from '../shared/after_frame';
import { createCustomerGuard } from '../shared/customer_guard';
import { createDoubleTapFilter } from '../shared/double_taps';
import { singleton } from '../shared/singletons';
import { HttpService } from './http_service';

interface Source<T> {
  /** What started the app, if anything did. */
  initial(): Promise<T | undefined>;
  /** That one has been handed over, and must not come again at the next start. */
  forgetInitial?(): void;
  onLater(listener: (item: T) => void): () => void;
}

interface Arrival<T> {
  readonly item: T;
  readonly wasOpen: boolean;
}

type Receiver<T> = (item: T, wasOpen: boolean) => void;

/**
 * What opens the app from outside. The latest arrival waits until somebody is signed in, and is then
 * handed over once. When the session turns out to have ended before, it never came to show anything, and
 * waits for the next sign-in.
 */
export class Arrivals<T> {
  private waiting: Arrival<T> | undefined;
  private handedOver:
    | { arrival: Arrival<T>; acceptedReplies: number; isSameCustomer: () => boolean }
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
      (error: unknown) => console.log(`What started the app is not known: ${String(error)}`),
    );
  }

  /** For as long as a session lasts. */
  deliverTo(receive: Receiver<T>): () => void {
    const entry = { receive };
    this.receivers = [entry, ...this.receivers];
    this.handOver();
    return () => {
      this.receivers = this.receivers.filter((other) => other !== entry);
      const { arrival, acceptedReplies, isSameCustomer } = this.handedOver ?? {};
      const wasInVain = acceptedReplies === HttpService.instance().acceptedReplies;
      // Somebody else can have signed in instead, who has asked for nothing.
      if (isSameCustomer?.() && wasInVain) this.waiting ??= arrival;
      this.handedOver = undefined;
    };
  }

  /** What waits is for nobody who signs in now. */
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
    // The page that is just opening comes first.
    afterFrame(() => {
      const { waiting: arrival, receivers } = this;
      if (!arrival || !receivers[0]) return;
      this.waiting = undefined;
      const { acceptedReplies } = HttpService.instance();
      this.handedOver = { arrival, acceptedReplies, isSameCustomer: createCustomerGuard() };
      if (!arrival.wasOpen) this.source.forgetInitial?.();
      receivers[0].receive(arrival.item, arrival.wasOpen);
    });
  }
}

/** Somebody can tap a link twice before the mail that holds it gives way to the app. */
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
