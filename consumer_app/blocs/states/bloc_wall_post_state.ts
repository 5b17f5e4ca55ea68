import type { Customer } from '../../model/customer';
import { absent, blocState } from '../bloc_state';
import type { WallPostEvent } from '../events/bloc_wall_post_event';

/** What came of one event. What the wall holds and loads stands in the fields of its bloc. */
export class WallPostState extends blocState({
  /** Whoever sent something waits for the state with that event: others use the same bloc. */
  event: absent<WallPostEvent>(),
  hasNetworkFailure: false,
  /** A post, a reply or an edited text is on its way. */
  isPosting: false,
  postSubmitted: false,
  replySubmitted: false,
  postEdited: false,
  postDeleted: false,
  reportSuccess: false,
  isUnsubscribed: absent<boolean>(),
  isPinned: absent<boolean>(),
  isFavourite: absent<boolean>(),
  likers: absent<readonly Customer[]>(),
}) {}
