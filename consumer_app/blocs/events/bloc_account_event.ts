import { BlocEvent } from '../bloc_event_state_base';

export class AccountEventFetchBalance extends BlocEvent {
  protected readonly _kind = 'fetch balance';
}

export type AccountEvent = AccountEventFetchBalance;
