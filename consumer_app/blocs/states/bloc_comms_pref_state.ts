import { blocState } from '../bloc_state';

export class CommsPrefState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}
