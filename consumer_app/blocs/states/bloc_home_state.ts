import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class HomeState extends blocState(networkValues) {}
