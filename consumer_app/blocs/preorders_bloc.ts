import type { Case } from '../model/product/case';
import { PreordersResponse } from '../model/product/preorders_response';
import { callBackEnd } from '../services/http/back_end_call';
import { path } from '../shared/web_address';
import { Answers } from './pieces/answers';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { blocState } from './bloc_state';

export class PreordersEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class PreordersState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}

/** All cases that can be ordered before they arrive. */
export class PreordersBloc extends BlocEventStateBase<PreordersEventFetch, PreordersState> {
  /** Stay until newer ones are there. */
  preorders: readonly Case[] | undefined;
  private readonly loads = new Answers();

  protected async *eventHandler(event: PreordersEventFetch) {
    const load = this.loads.begin();
    // Whoever looks again sees that something is going on.
    if (this.preorders?.length === 0) this.preorders = undefined;
    const loading = callBackEnd({ event, bloc: this }, 'get', path`preorders`, {
      read: (data) => PreordersResponse.fromJson(data).pricedCases,
    });
    yield new PreordersState({ isFetching: true });
    const found = await loading;
    if (!load.isLatest()) return;
    this.preorders = found ?? this.preorders;
    yield new PreordersState({ hasNetworkFailure: !found });
  }

  protected override failureState(): PreordersState {
    return new PreordersState({ hasNetworkFailure: true });
  }
}
