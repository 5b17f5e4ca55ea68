import { silent } from '../../services/http/back_end_call';
import type { ChangeOptions, ChangeOutcome } from '../../services/http/changes';
import { showRefusal } from '../../services/http/result';
import { SubscriptionService } from '../../services/subscription_service';
import { followUp } from '../../shared/event_origin';
import type { Caller } from '../bloc_event_state_base';
import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';
import { refusalFor } from './refusal_for';
import type { TransferredSubscriptions } from './subscription_store';

export interface SubscriptionTransfer extends TransferredSubscriptions {
  readonly caller: Caller;
  readonly send: (ids: readonly number[], changeOptions: ChangeOptions) => Promise<ChangeOutcome>;
}

/** Moves subscriptions from one card or address to another. Don't start another move while `isInFlight` is true. */
export class SubscriptionTransfers {
  isInFlight = false;

  async apply({ caller, send, ...transfer }: SubscriptionTransfer) {
    const { fields, from, ids } = transfer;
    this.isInFlight = true;
    let refusal: string | undefined;
    const isApplied = async () => {
      const service = SubscriptionService.instance();
      const list = await service.fetchCustomerSubscriptions(caller, silent);
      return list?.customerSubscriptionList
        ?.filter(({ id }) => id !== undefined && ids.includes(id))
        .every((each) =>
          Object.entries(each).every(([name, value]) => value !== from || !fields.includes(name)),
        );
    };
    try {
      const outcome = await send(ids, {
        isApplied,
        onFailure: showRefusal((text) => {
          refusal = refusalFor(text, 'address');
        }),
      });
      const bloc = SubscriptionBloc.instance();
      if (outcome === 'done') bloc.applyTransfer(transfer);
      if (outcome === 'done' || outcome === 'lost')
        bloc.emitEvent(followUp(new SubscriptionEventFetch(true), caller.event));
      return { outcome, refusal };
    } finally {
      this.isInFlight = false;
    }
  }
}
