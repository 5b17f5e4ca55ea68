import type { NextCase } from '../../model/subscription/next_case';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads or reloads the promotions on the home tab, and the editors' settings for this tab. */
export class HomeEventFetchPromo extends BlocEvent {
  protected readonly _kind = 'fetchPromo';

  /** Set `isSilent` to show no error dialog if loading fails. */
  constructor(readonly isSilent = false) {
    super();
  }
}

/** Sent when the free samples on offer have changed. */
export class HomeEventSetFreeBottle extends BlocEvent {
  protected readonly _kind = 'setFreeBottle';
}

/** Updates a next case on the home tab, or removes it, for example after its subscription was cancelled. */
export class HomeEventSetNextCase extends BlocEvent {
  protected readonly _kind = 'setNextCase';

  constructor(readonly nextCase: NextCase) {
    super();
  }
}

export type HomeEvent = HomeEventFetchPromo | HomeEventSetFreeBottle | HomeEventSetNextCase;
