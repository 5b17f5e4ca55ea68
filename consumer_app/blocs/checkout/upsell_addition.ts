import { BasketService } from '../../services/basket_service';
import type { BasketOutcome } from '../../services/basket_service';
import { inheritOrigin } from '../../shared/event_origin';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';
import { BasketBloc } from '../basket_bloc';
import { IdempotentChanges } from '../pieces/idempotent_changes';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventAddUpsell } from '../events/bloc_checkout_event';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';

/**
 * The requests that add the checkout's extra product to the basket. A reopened checkout offers the same product again
 * and must not add it twice.
 */
const additions = singleton('customer', () => ({
  /** By product id. */
  inFlight: new InFlight<number | undefined, BasketOutcome>(),
  idempotentChanges: new IdempotentChanges<number>(),
}));

/**
 * Adds the extra product that the checkout offers. The customer can't order until the checkout has reloaded with the
 * new total.
 */
export class UpsellAddition {
  constructor(
    private readonly bloc: CheckoutChoices,
    private readonly loader: CheckoutLoader,
  ) {}

  async *add(event: CheckoutEventAddUpsell) {
    const { bloc } = this;
    // Ignore a double tap.
    if (bloc.isAddingUpsell || bloc.hasAddedUpsell) return;
    bloc.isAddingUpsell = true;
    yield new CheckoutState({ isFetching: true });
    yield await this.addAndLoad(event).finally(() => {
      bloc.isAddingUpsell = false;
      const reload = new BasketEventFetch({ withSummary: true, isSilent: true });
      BasketBloc.instance().emitEvent(reload);
    });
  }

  private async addAndLoad(event: CheckoutEventAddUpsell): Promise<CheckoutState> {
    const { bloc, loader } = this;
    const { id } = event.product;
    const caller = { event, bloc };
    const service = BasketService.instance();
    const baseline = (bloc.checkout?.cart?.quantityOf(id) ?? 0) - service.netAdditionsOf(id);
    const { inFlight, idempotentChanges } = additions();
    const idempotencyKey = String(id);
    const { isRejected, outcome } = await inFlight.share(id, async () => {
      let isRejected = false;
      const outcome = await idempotentChanges.apply({
        idempotencyKey,
        caller,
        before: baseline,
        isApplied: (before) => service.isAdded(id, before, caller),
        async send({ isApplied }) {
          const path = 'checkout/upsell_banner';
          const result = await service.increaseQuantity(id, path, { isApplied }, caller);
          isRejected = result.isRejected;
          return result.outcome;
        },
      });
      return { isRejected, outcome };
    });
    if (outcome === 'givenUp') return new CheckoutState(loader.progress);
    const state = await loader.load(inheritOrigin(new CheckoutEventFetch(), event));
    // After a lost response, true if the reloaded basket has the addition, `undefined` if the checkout failed to reload.
    // Offer the product again only if this is false.
    const isAdded = state?.isLoaded
      ? service.hasAddition(bloc.checkout?.cart, id, baseline)
      : undefined;
    // If the checkout was closed, the customer hasn't seen the product in the basket: their next tap is a retry.
    if (isAdded && bloc.canHandle(event)) idempotentChanges.confirm(idempotencyKey);
    bloc.hasAddedUpsell = outcome === 'done' || (outcome === 'lost' && isAdded !== false);
    return new CheckoutState({
      ...(state ?? loader.progress),
      isUpsellRefused: isRejected,
      addedUpsell:
        outcome === 'done' || (outcome === 'lost' && isAdded) ? event.product : undefined,
    });
  }
}
