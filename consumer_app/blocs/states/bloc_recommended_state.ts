import { blocState } from '../bloc_state';

export class RecommendedState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}
