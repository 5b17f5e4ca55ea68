import type { NextCase } from '../../model/subscription/next_case';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads or reloads the promotions on the home tab, and the editors' settings for this tab. */
export class HomeEventFetchPromo extends BlocEvent {
  protected readonly _kind = 'fetchPromo';

  /** `isSilent` loads in the background: a failure shows no dialog. */
  constructor(readonly isSilent = false) {
    super();
  }
}

/** Sent when the free samples on offer have changed. */
export class HomeEventSetFreeBottle extends BlocEvent {
  protected readonly _kind = 'setFreeBottle';
}

/** Sent when the app has loaded the next case of a subscription, or the customer has cancelled the subscription. */
export class HomeEventSetNextCase extends BlocEvent {
  protected readonly _kind = 'setNextCase';

  constructor(readonly nextCase: NextCase) {
    super();
  }
}

export type HomeEvent = HomeEventFetchPromo | HomeEventSetFreeBottle | HomeEventSetNextCase;
