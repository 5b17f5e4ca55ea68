import type { FoundFriends } from '../../services/find_friends_service';
import { absent, blocState } from '../bloc_state';

export class FindFriendsState extends blocState({
  hasNetworkFailure: false,
  /** False if the customer has not allowed the app to read their contacts. */
  hasPermission: true,
  /** True just after an invitation was sent. */
  inviteSent: false,
  found: absent<FoundFriends>(),
}) {}
