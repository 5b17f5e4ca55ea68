import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class AccountState extends blocState({
  ...networkValues,
  accountBalance: absent<number>(),
}) {}
