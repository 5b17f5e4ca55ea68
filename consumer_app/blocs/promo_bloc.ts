import type { PromoResponse } from '../model/promos/promo_response';
import { PromotionService } from '../services/promotion_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import type { PromoEventFetch } from './events/bloc_promo_event';
import { Loaded } from './pieces/loaded';

/** The landing page of one promotion. */
export class PromoBloc extends BlocEventStateBase<PromoEventFetch, FieldsChanged> {
  readonly promoResponse = new Loaded<PromoResponse>();

  protected eventHandler(event: PromoEventFetch) {
    const caller = { event, bloc: this };
    return this.promoResponse.load(
      () => PromotionService.instance().fetchPromotion(event.promotionPath, caller),
      () => new FieldsChanged(),
    );
  }
}
