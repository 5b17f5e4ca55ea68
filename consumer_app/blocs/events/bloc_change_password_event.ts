import { BlocEvent } from '../bloc_event_state_base';

export class ChangePasswordEventUpdate extends BlocEvent {
  protected readonly _kind = 'update';

  constructor(
    readonly currentPassword: string,
    readonly newPassword: string,
  ) {
    super();
  }
}

export type ChangePasswordEvent = ChangePasswordEventUpdate;
