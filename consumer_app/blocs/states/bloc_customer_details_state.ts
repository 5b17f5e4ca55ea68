import { blocState } from '../bloc_state';

export class CustomerDetailsState extends blocState({
  detailsUpdated: false,
}) {}
