import { BlocEvent } from '../bloc_event_state_base';

export abstract class ChangePasswordEvent extends BlocEvent {
  protected readonly _changePasswordEvent = true;
}

export class ChangePasswordEventUpdate extends ChangePasswordEvent {
  constructor(
    readonly currentPassword: string,
    readonly newPassword: string,
  ) {
    super();
  }
}
