import { BlocEvent } from '../bloc_event_state_base';

/** Reads the device's contacts that have a phone number. */
export class InviteFriendsEventGetFriends extends BlocEvent {
  protected readonly _kind = 'getFriends';
}

export class InviteFriendsEventSearchFriends extends BlocEvent {
  protected readonly _kind = 'searchFriends';

  constructor(readonly query: string) {
    super();
  }
}

export class InviteFriendsEventActivateInviteUrl extends BlocEvent {
  protected readonly _kind = 'activateInviteUrl';
}

export type InviteFriendsEvent =
  | InviteFriendsEventGetFriends
  | InviteFriendsEventSearchFriends
  | InviteFriendsEventActivateInviteUrl;
