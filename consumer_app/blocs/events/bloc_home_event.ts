import type { NextCase } from '../../model/subscription/next_case';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads everything that the home tab promotes, also what is there already. */
export class HomeEventFetchPromo extends BlocEvent {
  protected readonly _kind = 'fetchPromo';

  /** Nobody hears when a quiet one fails. */
  constructor(readonly isSilent = false) {
    super();
  }
}

/** The samples on offer have changed. */
export class HomeEventSetFreeBottle extends BlocEvent {
  protected readonly _kind = 'setFreeBottle';
}

/** Somebody else has loaded a next case, perhaps after a change. */
export class HomeEventSetNextCase extends BlocEvent {
  protected readonly _kind = 'setNextCase';

  constructor(readonly nextCase: NextCase) {
    super();
  }
}

export type HomeEvent = HomeEventFetchPromo | HomeEventSetFreeBottle | HomeEventSetNextCase;
