import type { Filter } from '../../model/search/filter';
import { BlocEvent } from '../bloc_event_state_base';

export class PromotedWineEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(
    readonly searchTerm: string | undefined,
    readonly filters: readonly Filter[] | undefined,
  ) {
    super();
  }
}

export class PromotedWineEventClear extends BlocEvent {
  protected readonly _kind = 'clear';
}

export type PromotedWineEvent = PromotedWineEventFetch | PromotedWineEventClear;
