import { BlocEvent } from '../bloc_event_state_base';

export abstract class ForgotPasswordEvent extends BlocEvent {
  protected readonly _forgotPasswordEvent = true;
}

export class ForgotPasswordEventReset extends ForgotPasswordEvent {
  constructor(readonly emailAddress: string) {
    super();
  }
}
