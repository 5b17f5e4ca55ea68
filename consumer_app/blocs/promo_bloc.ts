import type { PromoResponse } from '../model/promos/promo_response';
import { PromotionService } from '../services/promotion_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { PromoEventFetch } from './events/bloc_promo_event';
import { Loadable } from './pieces/loadable';

/** Loads the landing page of a promotion. */
export class PromoBloc extends BlocEventStateBase<PromoEventFetch, FieldsChanged> {
  readonly promoResponse = new Loadable<PromoResponse>();

  protected eventHandler(event: PromoEventFetch) {
    const caller = { event, bloc: this };
    return this.promoResponse.load(
      () => PromotionService.instance().fetchPromotion(event.promotionPath, caller),
      () => new FieldsChanged(),
    );
  }
}
