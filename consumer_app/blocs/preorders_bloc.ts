import type { Case } from '../model/product/case';
import { PreordersResponse } from '../model/product/preorders_response';
import { callBackEnd } from '../services/http/back_end_call';
import { path } from '../shared/url';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { Loadable } from './pieces/loadable';

export class PreordersEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

/** Loads the cases that customers can pre-order. */
export class PreordersBloc extends BlocEventStateBase<PreordersEventFetch, FieldsChanged> {
  readonly preorders = new Loadable<readonly Case[]>();

  protected eventHandler(event: PreordersEventFetch) {
    const { preorders } = this;
    // Clear an empty list before reloading it, so that the page shows a spinner.
    if (preorders.value?.length === 0) preorders.value = undefined;
    return preorders.load(
      () =>
        callBackEnd({ event, bloc: this }, 'get', path`preorders`, {
          read: (data) => PreordersResponse.fromJson(data).pricedCases,
        }),
      () => new FieldsChanged(),
    );
  }
}
