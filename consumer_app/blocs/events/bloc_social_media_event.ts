import { BlocEvent } from '../bloc_event_state_base';

export class SocialMediaEventCheckStatuses extends BlocEvent {
  protected readonly _kind = 'checkStatuses';
}

export class SocialMediaEventLinkAccount extends BlocEvent {
  protected readonly _kind = 'linkAccount';
}

export class SocialMediaEventDisconnectAccount extends BlocEvent {
  protected readonly _kind = 'disconnectAccount';
}

export type SocialMediaEvent =
  | SocialMediaEventCheckStatuses
  | SocialMediaEventLinkAccount
  | SocialMediaEventDisconnectAccount;
