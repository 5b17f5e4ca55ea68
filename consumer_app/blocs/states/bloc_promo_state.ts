import { blocState } from '../bloc_state';

export class PromoState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}
