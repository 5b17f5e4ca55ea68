import type { Product } from '../../model/product/product';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { StateStream } from '../../shared/state_stream';

/** What is put aside for the customer, of every new vintage or as every case of a club. */
export interface Reservation {
  readonly quantity?: number | undefined;
}

/**
 * What the app has learnt of the customer's reservations since the records of the products came. Cards and pages
 * agree by it, whoever made or cancelled a reservation, and need not be loaded anew.
 */
export class Reservations {
  static readonly instance = singleton('customer', () => new Reservations());

  readonly state = new StateStream<void>();
  /** By the family of the product. An entry without a value has been cancelled. */
  private readonly known = new Map<number, Reservation | undefined>();

  reservationOf({ mobileCustomerSubscriptions, productFamily }: Product): Reservation | undefined {
    const family = productFamily?.id ?? NaN;
    return this.known.has(family) ? this.known.get(family) : mobileCustomerSubscriptions?.[0];
  }

  /** Takes over what the back end says of these subscriptions. */
  hold(subscriptions: readonly CustomerSubscription[]): void {
    // What was cancelled once can have been put aside anew.
    for (const isOver of [true, false]) {
      for (const { isCancelled, productIdentifier, quantity } of subscriptions) {
        if (isCancelled === isOver) this.set(productIdentifier, isOver ? undefined : { quantity });
      }
    }
    this.state.publish();
  }

  note(productIdentifier: number | undefined, quantity: number | undefined): void {
    this.set(productIdentifier, { quantity });
    this.state.publish();
  }

  private set(productIdentifier: number | undefined, reservation: Reservation | undefined): void {
    if (productIdentifier !== undefined) this.known.set(productIdentifier, reservation);
  }
}

export const reservationsProvider = singletonProvider(Reservations.instance);
