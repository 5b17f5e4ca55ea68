import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class AddAddressState extends blocState({ ...networkValues, addressAdded: false }) {}
