import type { ContactToInvite } from '../../model/contact_to_invite';
import { absent, blocState } from '../bloc_state';

export class InviteFriendsState extends blocState({
  /** The contacts that match the search. */
  contacts: absent<readonly ContactToInvite[]>(),
  /** True while the device's contacts are being read. */
  loading: false,
  hasPermission: true,
  /**
   * True while the invitation link is being activated. The shop counts sign-ups through the link only once it is
   * active.
   */
  isFetching: false,
  /** True if the invitation link could not be activated. */
  hasNetworkFailure: false,
}) {}
