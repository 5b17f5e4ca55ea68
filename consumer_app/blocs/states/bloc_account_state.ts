import { absent, blocState } from '../bloc_state';

export class AccountState extends blocState({ accountBalance: absent<number>() }) {}
