import type { FoundFriends } from '../../services/find_friends_service';
import { absent, blocState } from '../bloc_state';

export class FindFriendsState extends blocState({
  hasNetworkFailure: false,
  /** Whether the app may read the contacts. */
  hasPermission: true,
  /** An invitation has gone out just now. */
  inviteSent: false,
  found: absent<FoundFriends>(),
}) {}
