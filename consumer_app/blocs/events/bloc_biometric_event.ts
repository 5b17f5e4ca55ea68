import type { BiometricType } from '../../services/biometric_service';
import { BlocEvent } from '../bloc_event_state_base';

export class BiometricEventCheckStatus extends BlocEvent {
  protected readonly _kind = 'checkStatus';
}

export class BiometricEventUpdateEnabled extends BlocEvent {
  protected readonly _kind = 'updateEnabled';

  constructor(
    readonly enabled: boolean,
    readonly biometricMethod: BiometricType | undefined,
  ) {
    super();
  }
}

export class BiometricEventAuthenticate extends BlocEvent {
  protected readonly _kind = 'authenticate';

  constructor(
    readonly password: string,
    readonly biometricMethod: BiometricType | undefined,
  ) {
    super();
  }
}

export class BiometricEventForceUpdateEnabled extends BlocEvent {
  protected readonly _kind = 'forceUpdateEnabled';

  constructor(readonly password: string) {
    super();
  }
}

export type BiometricEvent =
  | BiometricEventCheckStatus
  | BiometricEventUpdateEnabled
  | BiometricEventAuthenticate
  | BiometricEventForceUpdateEnabled;
