import type { FoundFriends } from '../../services/find_friends_service';
import { absent, blocState } from '../bloc_state';

export class FindFriendsState extends blocState({
  hasNetworkFailure: false,
  /** True if the app may read the contacts. */
  hasPermission: true,
  /** True just after an invitation was sent. */
  inviteSent: false,
  found: absent<FoundFriends>(),
}) {}
