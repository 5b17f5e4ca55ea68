import { blocState } from '../bloc_state';

/** Without a flag the form is idle. */
export class CustomerDetailsState extends blocState({
  detailsUpdated: false,
}) {}
