import type { Caller } from '../blocs/bloc_event_state_base';
import { PromoResponse } from '../model/promos/promo_response';
import { path } from '../shared/url';
import { callBackEnd } from './http/back_end_call';

export class PromotionService {
  private static readonly shared = new PromotionService();

  static instance(): PromotionService {
    return this.shared;
  }

  /** `name` is the promotion's name in URLs. */
  fetchPromotion(name: string, caller: Caller): Promise<PromoResponse | undefined> {
    return callBackEnd(caller, 'get', path`promotion/${name}`, {
      read(data) {
        const response = PromoResponse.fromJson(data);
        response.parseAssortmentObjects();
        return response;
      },
    });
  }
}
