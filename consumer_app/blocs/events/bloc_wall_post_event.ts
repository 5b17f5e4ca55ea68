import type { WallPost } from '../../model/wall_posts/wall_post';
import type { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import type { MediaFile } from '../../services/uploads/media_file';
import type { Wall } from '../../services/wall_service';
import { BlocEvent } from '../bloc_event_state_base';

interface WallPage extends Wall {
  /** Begins anew with the first page. */
  readonly restart?: boolean;
  /** As the back end calls it. Without one the wall keeps its filter, and so it does with its order. */
  readonly filter?: string;
  readonly orderBy?: WallPostOrder;
  /** The last post that is there, for the page after it. */
  readonly lastPost?: WallPost | undefined;
}

/** Without `restart` and `lastPost` it loads the first page of a wall that has none yet. */
export class WallPostEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly page: WallPage) {
    super();
  }
}

/** Loads a post with all its replies. */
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
  /** What this is a reply to. */
  readonly parentPost?: WallPost | undefined;
}

/** Photos and the film that were sent with a failed try are not sent again if they are the same objects. */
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
    /** What the post is a reply to. */
    readonly parentWallPost?: WallPost,
  ) {
    super();
  }
}

/** Likes the post, or takes that back. The bloc changes the record at once, so the card only sends this. */
export class WallPostEventToggleLikeStatus extends BlocEvent {
  protected readonly _kind = 'toggleLikeStatus';
  /** Fixed here, since "Retry" sends the same event again. */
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

/** What each of these makes of the post is fixed here, too. */
export class WallPostEventToggleSubscribeStatus extends BlocEvent {
  protected readonly _kind = 'toggleSubscribeStatus';
  readonly unsubscribed: boolean;

  constructor(readonly post: WallPost) {
    super();
    // A post that does not say so offers to subscribe.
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
