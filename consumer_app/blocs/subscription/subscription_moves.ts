import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { quietly } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';
import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';
import { refusalFor } from './refusal_for';

export interface Move {
  readonly caller: Caller;
  /** Which subscriptions move. */
  readonly ids: readonly number[];
  readonly send: (ids: readonly number[], check: ChangeOptions) => Promise<ChangeOutcome>;
  readonly isMoved: (subscription: CustomerSubscription) => boolean;
}

/** Moves subscriptions from one card or address to another, one move at a time. */
export class SubscriptionMoves {
  isOnItsWay = false;

  async make({ caller, ids, isMoved, send }: Move) {
    this.isOnItsWay = true;
    let refusal: string | undefined;
    const holds = async () => {
      const service = SubscriptionService.instance();
      const list = await service.fetchCustomerSubscriptions(caller, quietly);
      return list?.customerSubscriptionList
        ?.filter(({ id }) => id !== undefined && ids.includes(id))
        .every(isMoved);
    };
    try {
      const outcome = await send(ids, {
        holds,
        showRefusal: (text) => {
          refusal = refusalFor(text, 'address');
        },
      });
      // A change elsewhere is sent with the card and the address that the list has.
      if (outcome !== 'refused')
        SubscriptionBloc.instance().emitEvent(new SubscriptionEventFetch(true));
      return { outcome, refusal };
    } finally {
      this.isOnItsWay = false;
    }
  }
}
