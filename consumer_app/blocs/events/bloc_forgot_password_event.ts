import { BlocEvent } from '../bloc_event_state_base';

export class ForgotPasswordEventReset extends BlocEvent {
  protected readonly _kind = 'reset';

  constructor(readonly emailAddress: string) {
    super();
  }
}

export type ForgotPasswordEvent = ForgotPasswordEventReset;
