import { BasketService } from '../../services/basket_service';
import { BasketBloc } from '../basket_bloc';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventAddUpsell } from '../events/bloc_checkout_event';
import { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';

/** Adds what the checkout has proposed. Until the new total is there, nobody can pay. */
export class UpsellAddition {
  constructor(
    private readonly bloc: CheckoutChoices,
    private readonly loader: CheckoutLoader,
  ) {}

  async *add(event: CheckoutEventAddUpsell) {
    const { bloc } = this;
    const { product } = event;
    if (bloc.isAddingUpsell || bloc.hasAddedUpsell) return;
    bloc.isAddingUpsell = true;
    try {
      yield new CheckoutState({ isFetching: true });
      const quantity = () => bloc.checkout?.cart?.quantityOf(product.id) ?? 0;
      const before = quantity();
      const path = 'checkout/upsell_banner';
      const caller = { event, bloc };
      const outcome = await BasketService.instance().increaseQuantity(product.id, path, {}, caller);
      const state = await this.loader.load(new CheckoutEventFetch());
      // Without an answer only the basket tells whether it was added.
      bloc.hasAddedUpsell = outcome.itemUpdated || (outcome.isUncertain && quantity() > before);
      bloc.isAddingUpsell = false;
      const { itemRejected: isUpsellRefused } = outcome;
      yield new CheckoutState({ ...(state ?? this.loader.progress), isUpsellRefused });
    } finally {
      bloc.isAddingUpsell = false;
      const load = { showFetching: false, skipIfRecent: false, withSummary: true, isQuiet: true };
      BasketBloc.instance().emitEvent(new BasketEventFetch(load));
    }
  }
}
