import type { WallPost } from '../../model/wall_posts/wall_post';
import { DraftRepliesSingleton } from '../../services/draft_replies';
import { PostDrafts } from '../../services/post_drafts';
import type { Caller } from '../bloc_event_state_base';
import {
  WallPostEventDeletePost,
  WallPostEventEditPost,
  WallPostEventGetLikes,
  WallPostEventPostToWall,
  WallPostEventReportPost,
  WallPostEventToggleFavourite,
  WallPostEventTogglePinned,
  WallPostEventToggleSubscribeStatus,
} from '../events/bloc_wall_post_event';
import type {
  WallPostEvent,
  WallPostEventFetch,
  WallPostEventFetchReplies,
  WallPostEventToggleLikeStatus,
} from '../events/bloc_wall_post_event';
import type { WallPostState } from '../states/bloc_wall_post_state';
import type { PostCache, PublishChange } from './post_cache';
import { fetchLikers } from './likes';
import { savePostFlag } from './save_post_flag';
import type { PostFlag } from './save_post_flag';
import { NewPosts } from './new_posts';
import { deletePost, editPost, reportPost } from './post_requests';

export type Outcome = ConstructorParameters<typeof WallPostState>[0];

export type PostEvent = Exclude<
  WallPostEvent,
  WallPostEventFetch | WallPostEventFetchReplies | WallPostEventToggleLikeStatus
>;

/** The changes of an existing post that `PostCache` queues. Likes and reports are not queued. */
type ChangeEvent =
  | WallPostEventDeletePost
  | WallPostEventEditPost
  | WallPostEventToggleFavourite
  | WallPostEventTogglePinned
  | WallPostEventToggleSubscribeStatus;

const failed = { hasNetworkFailure: true };

/** Sends new posts, and changes of existing posts. The app shows a change only once the back end has accepted it. */
export class PostChanges {
  constructor(
    private readonly postCache: PostCache,
    private readonly publishChange: PublishChange,
  ) {}

  async handle(event: PostEvent, caller: Caller): Promise<Outcome> {
    if (event instanceof WallPostEventPostToWall) return this.post(event, caller);
    const { post } = event;
    if (event instanceof WallPostEventGetLikes) {
      const likers = await fetchLikers(post, caller);
      return likers ? { likers } : failed;
    }
    if (event instanceof WallPostEventReportPost) return this.report(post, caller);
    return this.postCache.enqueue(post, () => this.change(event, caller));
  }

  private async report(post: WallPost, caller: Caller): Promise<Outcome> {
    const { beingReported } = this.postCache;
    // Ignore a second tap: the page doesn't show that the report is already in flight.
    if (beingReported.has(post)) return undefined;
    beingReported.add(post);
    const outcome = await reportPost(post, caller).finally(() => beingReported.delete(post));
    return outcome === 'done' ? { reportSuccess: true } : failed;
  }

  private async change(event: ChangeEvent, caller: Caller): Promise<Outcome> {
    const { post } = event;
    if (event instanceof WallPostEventDeletePost) {
      // Deleting a reply also changes the reply count of its parent post, so queue the deletion with the parent's
      // changes, too.
      const { parentWallPost: parent } = event;
      const remove = () => this.delete(event, caller);
      return parent ? this.postCache.enqueue(parent, remove) : remove();
    }
    if (event instanceof WallPostEventEditPost) {
      const isDone = (await editPost(post, event.comment, caller)) === 'done';
      if (isDone) this.publishChange(post);
      return isDone ? { postEdited: true } : failed;
    }
    if (event instanceof WallPostEventToggleSubscribeStatus) {
      const isUnsubscribed = event.unsubscribed;
      return this.setFlag(post, 'unsubscribed', isUnsubscribed, caller, { isUnsubscribed });
    }
    if (event instanceof WallPostEventTogglePinned) {
      return this.setFlag(post, 'pinned', event.pinned, caller, { isPinned: event.pinned });
    }
    event satisfies WallPostEventToggleFavourite;
    const isFavourite = event.favourite;
    return this.setFlag(post, 'favourite', isFavourite, caller, { isFavourite });
  }

  private async post({ newPost }: WallPostEventPostToWall, caller: Caller): Promise<Outcome> {
    const { comment, parentPost } = newPost;
    const previousCount = parentPost?.replyCount;
    if ((await NewPosts.instance().send(newPost, caller)) !== 'done') return failed;
    // Delete the draft here and not on the page, which can already be closed. If the customer has begun another text,
    // delete only the photos and the film of the draft.
    if (!parentPost) {
      const drafts = PostDrafts.instance();
      if (drafts.find(newPost).comment === comment) drafts.delete(newPost);
      else drafts.dropMedia(newPost);
      return { postSubmitted: true };
    }
    this.updateReplyCount(parentPost, previousCount, 1);
    const drafts = DraftRepliesSingleton.instance();
    const { id = 0 } = parentPost;
    if (drafts.fetchDraft(id) === comment) drafts.deleteDraft(id);
    return { replySubmitted: true };
  }

  private async delete(
    { post, parentWallPost }: WallPostEventDeletePost,
    caller: Caller,
  ): Promise<Outcome> {
    if (this.postCache.isDeleted(post.id)) return undefined;
    const previousCount = parentWallPost?.replyCount;
    if ((await deletePost(post, parentWallPost, caller)) !== 'done') return failed;
    this.publishChange(post, 'deleted');
    if (parentWallPost) this.updateReplyCount(parentWallPost, previousCount, -1);
    return { postDeleted: true };
  }

  private async setFlag(
    post: WallPost,
    flag: PostFlag,
    value: boolean,
    caller: Caller,
    successOutcome: Outcome,
  ): Promise<Outcome> {
    // If the customer has tapped twice, the first request has already saved this value.
    if (post[flag] === value) return undefined;
    if ((await savePostFlag(post, flag, value, caller)) !== 'done') return failed;
    this.publishChange(post, flag === 'pinned' ? 'moved' : 'changed');
    return successOutcome;
  }

  /** Adds `change` (1 or -1) to the reply count of a post, unless a reload has already updated the count. */
  private updateReplyCount(parent: WallPost, previousCount = 0, change: number): void {
    const { replyCount } = parent;
    const isUpToDate = replyCount === undefined || replyCount === previousCount + change;
    if (!isUpToDate) parent.replyCount = Math.max(0, replyCount + change);
    this.publishChange(parent);
  }
}
