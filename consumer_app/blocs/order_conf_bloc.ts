import type { CommunicationPreferencesConfig } from '../model/communication_preferences/communication_preferences_config';
import { OrderConfRuleType } from '../services/order_conf/order_conf_rule';
import { OrderConfService } from '../services/order_conf_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  OrderConfEventFetchUpsell,
  OrderConfEventToggleCommPref,
} from './events/bloc_order_conf_event';
import type { OrderConfEvent } from './events/bloc_order_conf_event';
import type { CommsPrefGroup } from './order_conf/comms_pref_group';
import { prepareOptIn } from './order_conf/opt_in';
import type { OptIn } from './order_conf/opt_in';
import { prepareOffer } from './order_conf/order_offer';
import { OrderConfState } from './states/bloc_order_conf_state';

/** Loads what the app shows after an order: an offer, or the types of messages that the customer can subscribe to. */
export class OrderConfBloc
  extends BlocEventStateBase<OrderConfEvent, OrderConfState>
  implements OptIn
{
  protected override readonly outlivesPage = (event: OrderConfEvent) =>
    event instanceof OrderConfEventToggleCommPref;
  commsPrefConfig: CommunicationPreferencesConfig | undefined;
  showFreeSamples = false;
  showCommunityNews = false;
  showOffers = false;
  freeSamplesGroup: CommsPrefGroup | undefined;
  communityNewsGroup: CommsPrefGroup | undefined;
  offersGroup: CommsPrefGroup | undefined;

  protected async *eventHandler(event: OrderConfEvent): AsyncGenerator<OrderConfState> {
    if (event instanceof OrderConfEventFetchUpsell) {
      yield new OrderConfState();
      yield await this.chooseOffer(event);
    } else if (event instanceof OrderConfEventToggleCommPref) {
      const { active, group } = event;
      yield* group.change(active, { event, bloc: this }, () => new OrderConfState());
    } else event satisfies never;
  }

  protected override failureState(): OrderConfState {
    return new OrderConfState({ hasNetworkFailure: true });
  }

  private async chooseOffer(event: OrderConfEventFetchUpsell): Promise<OrderConfState> {
    const caller = { event, bloc: this };
    const rule = await OrderConfService.instance().fetchOrderConfRule(event.orderId, caller);
    if (rule.type === OrderConfRuleType.CommsPrefOptIn) {
      const optIn = await prepareOptIn(caller);
      if (!optIn) return new OrderConfState({ hasNetworkFailure: true });
      Object.assign(this, optIn);
      return new OrderConfState({ isLoaded: true, showCommsPrefResubscribe: true });
    }
    const offer = await prepareOffer(rule, event.cartItems, caller);
    return new OrderConfState({ isLoaded: true, offer });
  }
}
