import type { Customer } from '../../model/customer';
import { absent, blocState } from '../bloc_state';
import type { WallPostEvent } from '../events/bloc_wall_post_event';

/** The result of one event. The posts are in the bloc's fields. */
export class WallPostState extends blocState({
  /**
   * The event that this state reports on. Several views share the bloc, so a view can ignore the states of other views'
   * events.
   */
  event: absent<WallPostEvent>(),
  hasNetworkFailure: false,
  /** True while a post, a reply or an edit is being sent. */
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
