import { BlocState } from '../bloc_event_state_base';

/** Without a flag the form is idle. */
export class CustomerDetailsState extends BlocState {
  readonly isFetching: boolean;
  readonly detailsUpdated: boolean;

  constructor(flags: { isFetching?: boolean; detailsUpdated?: boolean } = {}) {
    super();
    this.isFetching = flags.isFetching ?? false;
    this.detailsUpdated = flags.detailsUpdated ?? false;
  }
}
