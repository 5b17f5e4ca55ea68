import { blocState } from '../bloc_state';

export class MyProductsState extends blocState({ isFetching: false, hasNetworkFailure: false }) {}
