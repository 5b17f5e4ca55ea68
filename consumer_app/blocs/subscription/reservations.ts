import type { Product } from '../../model/product/product';
import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { StateStream } from '../../shared/state_stream';

/** A reservation, with which the customer gets each new vintage of a wine, or each case of a club. */
export interface Reservation {
  readonly quantity?: number | undefined;
}

/** The customer's latest reservations. Prefer these to the reservations in product records, which can be stale. */
export class Reservations {
  static readonly instance = singleton('customer', () => new Reservations());

  readonly state = new StateStream<void>();
  /**
   * Reservations by the id of the product family, which all vintages of a wine share. `undefined` if the customer has
   * cancelled.
   */
  private readonly byFamilyId = new Map<number, Reservation | undefined>();

  reservationOf({ mobileCustomerSubscriptions, productFamily }: Product): Reservation | undefined {
    const family = productFamily?.id ?? NaN;
    return this.byFamilyId.has(family)
      ? this.byFamilyId.get(family)
      : mobileCustomerSubscriptions?.[0];
  }

  /** Stores the reservations that these subscriptions contain. */
  updateFrom(subscriptions: readonly CustomerSubscription[]): void {
    // Apply cancelled subscriptions first, so that they don't remove a newer reservation of the same wine.
    for (const cancelled of [true, false]) {
      for (const { isCancelled, productIdentifier, quantity } of subscriptions) {
        if (isCancelled === cancelled)
          this.set(productIdentifier, cancelled ? undefined : { quantity });
      }
    }
    this.state.publish();
  }

  setQuantity(productIdentifier: number | undefined, quantity: number | undefined): void {
    this.set(productIdentifier, { quantity });
    this.state.publish();
  }

  private set(productIdentifier: number | undefined, reservation: Reservation | undefined): void {
    if (productIdentifier !== undefined) this.byFamilyId.set(productIdentifier, reservation);
  }
}

export const reservationsProvider = singletonProvider(Reservations.instance);
