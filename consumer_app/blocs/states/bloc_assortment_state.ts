import { blocState } from '../bloc_state';

/** One of the lists has changed. */
export class AssortmentState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}
