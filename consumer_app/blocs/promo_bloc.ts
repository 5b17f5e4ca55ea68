import type { PromoResponse } from '../model/promos/promo_response';
import { PromotionService } from '../services/promotion_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { PromoEventFetch } from './events/bloc_promo_event';
import { PromoState } from './states/bloc_promo_state';

/** The landing page of one promotion. What has been loaded stays until something newer is there. */
export class PromoBloc extends BlocEventStateBase<PromoEventFetch, PromoState> {
  promoResponse: PromoResponse | undefined;

  protected async *eventHandler(event: PromoEventFetch): AsyncGenerator<PromoState> {
    yield new PromoState({ isFetching: true });
    const service = PromotionService.instance();
    const response = await service.fetchPromotion(event.promotionPath, { event, bloc: this });
    this.promoResponse = response ?? this.promoResponse;
    yield new PromoState({ hasNetworkFailure: !response });
  }

  protected override failureState(): PromoState {
    return new PromoState({ hasNetworkFailure: true });
  }
}
