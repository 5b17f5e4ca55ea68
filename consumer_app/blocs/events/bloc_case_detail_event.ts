import { BlocEvent } from '../bloc_event_state_base';

export class CaseDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly caseUrl: string) {
    super();
  }
}
