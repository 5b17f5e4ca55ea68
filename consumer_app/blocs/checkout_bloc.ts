import { PendingOrderService } from '../services/pending_order_service';
import { CheckoutChanges } from './checkout/checkout_changes';
import { CheckoutChoices } from './checkout/checkout_choices';
import { CheckoutLoader } from './checkout/checkout_loader';
import { OrderPlacement } from './checkout/order_placement';
import type { OrderListener } from './checkout/order_placement';
import { UpsellAddition } from './checkout/upsell_addition';
import {
  CheckoutEventAddUpsell,
  CheckoutEventFetch,
  CheckoutEventFetchHoldLocations,
  CheckoutEventPlaceOrder,
  CheckoutEventSetBirthday,
  CheckoutEventSetGiftOrder,
  CheckoutEventSetHoldLocation,
  CheckoutEventToggleSignatureRequired,
  CheckoutEventUpdate,
} from './events/bloc_checkout_event';
import type { CheckoutEvent } from './events/bloc_checkout_event';
import { CheckoutState } from './states/bloc_checkout_state';

/** The checkout, from opening it to the placed order. Each checkout page has its own bloc. */
export class CheckoutBloc extends CheckoutChoices {
  private readonly loader = new CheckoutLoader(this);
  private readonly changes = new CheckoutChanges(this, this.loader);
  private readonly upsell = new UpsellAddition(this, this.loader);
  private readonly order: OrderPlacement;

  constructor(listener: OrderListener) {
    super();
    this.order = new OrderPlacement(this, this.loader, listener);
  }

  protected async *eventHandler(event: CheckoutEvent): AsyncGenerator<CheckoutState> {
    const { order } = this;
    if (event instanceof CheckoutEventPlaceOrder) {
      if (!this.isChanging) yield* order.place(event);
      return;
    }
    // While an order is in flight, ignore changes and reloads: their states would replace the state that shows the
    // order's progress.
    if (order.isInFlight) return;
    if (event instanceof CheckoutEventFetch) {
      const pending = await PendingOrderService.instance().find();
      if (order.isInFlight) return;
      if (pending && !pending.isGivenUp) {
        yield* order.checkPlaced(pending);
        return;
      }
    }
    for await (const state of this.change(event)) if (!order.isInFlight) yield state;
  }

  protected override failureState(event: CheckoutEvent): CheckoutState | undefined {
    const { order } = this;
    if (!order.isInFlight) return new CheckoutState({ hasNetworkFailure: true });
    const isAboutOrder =
      event instanceof CheckoutEventPlaceOrder || event instanceof CheckoutEventFetch;
    if (!isAboutOrder) return undefined;
    order.isInFlight = false;
    return new CheckoutState({ isOrderOutcomeUnknown: true, hasNetworkFailure: true });
  }

  private async *change(event: Exclude<CheckoutEvent, CheckoutEventPlaceOrder>) {
    const { changes, loader } = this;
    if (event instanceof CheckoutEventFetch) yield* loader.fetch(event);
    else if (event instanceof CheckoutEventUpdate) yield* changes.update(event);
    else if (event instanceof CheckoutEventFetchHoldLocations) yield* changes.fetchStores(event);
    else if (event instanceof CheckoutEventSetHoldLocation) yield* changes.chooseStore(event);
    else if (event instanceof CheckoutEventSetGiftOrder) yield* changes.setGiftOrder(event);
    else if (event instanceof CheckoutEventToggleSignatureRequired) {
      yield* changes.toggleSignature(event);
    } else if (event instanceof CheckoutEventSetBirthday) yield* changes.setBirthday(event);
    else if (event instanceof CheckoutEventAddUpsell) yield* this.upsell.add(event);
    else event satisfies never;
  }
}
