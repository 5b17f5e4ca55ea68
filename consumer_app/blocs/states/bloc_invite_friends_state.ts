import type { ContactToInvite } from '../../model/contact_to_invite';
import { absent, blocState } from '../bloc_state';

export class InviteFriendsState extends blocState({
  /** Those that match the search. */
  contacts: absent<readonly ContactToInvite[]>(),
  /** The contacts are being read. */
  loading: false,
  hasPermission: true,
  /** The customer's link is being activated … */
  isFetching: false,
  /** … or could not be. */
  hasNetworkFailure: false,
}) {}
