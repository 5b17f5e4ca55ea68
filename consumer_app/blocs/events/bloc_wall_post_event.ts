import type { WallPost } from '../../model/wall_posts/wall_post';
import type { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import type { MediaFile } from '../../services/uploads/media_file';
import type { Wall } from '../../services/wall_service';
import { BlocEvent } from '../bloc_event_state_base';

interface WallPage extends Wall {
  /** Set to reload the wall from its first page. */
  readonly restart?: boolean;
  /**
   * The back end's name of the filter, such as "OWN". If it is missing, the current filter stays. The same is true of
   * `orderBy`.
   */
  readonly filter?: string;
  readonly orderBy?: WallPostOrder;
  /** The last post that is loaded. Set to load the page after it. */
  readonly lastPost?: WallPost | undefined;
}

/**
 * Loads a page of posts: the first one if `restart` is set, or the one after `lastPost`. Without either, loads the
 * first page unless the wall already has posts with this filter and order.
 */
export class WallPostEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly page: WallPage) {
    super();
  }
}

export class WallPostEventFetchReplies extends BlocEvent {
  protected readonly _kind = 'fetchReplies';

  constructor(readonly postId: number) {
    super();
  }
}

export class WallPostEventGetLikes extends BlocEvent {
  protected readonly _kind = 'getLikes';

  constructor(readonly post: WallPost) {
    super();
  }
}

export interface NewPost extends Wall {
  readonly comment: string;
  readonly images?: readonly MediaFile[];
  readonly video?: MediaFile | undefined;
  /** The post that this one replies to. */
  readonly parentPost?: WallPost | undefined;
}

/** Publishes a post. Retry with the same `MediaFile` objects: those already uploaded are then not uploaded again. */
export class WallPostEventPostToWall extends BlocEvent {
  protected readonly _kind = 'postToWall';

  constructor(readonly newPost: NewPost) {
    super();
  }
}

export class WallPostEventEditPost extends BlocEvent {
  protected readonly _kind = 'editPost';

  constructor(
    readonly post: WallPost,
    readonly comment: string,
  ) {
    super();
  }
}

export class WallPostEventDeletePost extends BlocEvent {
  protected readonly _kind = 'deletePost';

  constructor(
    readonly post: WallPost,
    /** The post that `post` replies to. */
    readonly parentWallPost?: WallPost,
  ) {
    super();
  }
}

/** Likes the post, or removes the like. Updates `post` at once, without waiting for the back end. */
export class WallPostEventToggleLikeStatus extends BlocEvent {
  protected readonly _kind = 'toggleLikeStatus';
  /** True likes the post, false removes the like. "Retry" sends the same value again, so it doesn't undo the change. */
  readonly liked: boolean;

  constructor(readonly post: WallPost) {
    super();
    this.liked = !post.liked;
  }
}

export class WallPostEventReportPost extends BlocEvent {
  protected readonly _kind = 'reportPost';

  constructor(readonly post: WallPost) {
    super();
  }
}

/**
 * Turns notifications about the post on or off. Contains the new value instead of toggling the current one, so that a
 * retry doesn't undo the change.
 */
export class WallPostEventToggleSubscribeStatus extends BlocEvent {
  protected readonly _kind = 'toggleSubscribeStatus';
  readonly unsubscribed: boolean;

  constructor(readonly post: WallPost) {
    super();
    // The post may not say whether its notifications are off. Then assume that they are, so that this event turns them
    // on.
    this.unsubscribed = !(post.unsubscribed ?? true);
  }
}

export class WallPostEventTogglePinned extends BlocEvent {
  protected readonly _kind = 'togglePinned';
  readonly pinned: boolean;

  constructor(readonly post: WallPost) {
    super();
    this.pinned = !post.pinned;
  }
}

export class WallPostEventToggleFavourite extends BlocEvent {
  protected readonly _kind = 'toggleFavourite';
  readonly favourite: boolean;

  constructor(readonly post: WallPost) {
    super();
    this.favourite = !post.favourite;
  }
}

export type WallPostEvent =
  | WallPostEventFetch
  | WallPostEventFetchReplies
  | WallPostEventGetLikes
  | WallPostEventPostToWall
  | WallPostEventEditPost
  | WallPostEventDeletePost
  | WallPostEventToggleLikeStatus
  | WallPostEventReportPost
  | WallPostEventToggleSubscribeStatus
  | WallPostEventTogglePinned
  | WallPostEventToggleFavourite;
