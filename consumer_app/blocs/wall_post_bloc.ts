import { BlocEventStateBase } from './bloc_event_state_base';
import {
  WallPostEventDeletePost,
  WallPostEventEditPost,
  WallPostEventFetch,
  WallPostEventFetchReplies,
  WallPostEventPostToWall,
  WallPostEventToggleLikeStatus,
} from './events/bloc_wall_post_event';
import type { WallPostEvent } from './events/bloc_wall_post_event';
import { WallPostState } from './states/bloc_wall_post_state';
import { KnownPosts } from './wall/known_posts';
import { Likes } from './wall/likes';
import { NewPosts } from './wall/new_posts';
import { PostChanges } from './wall/post_changes';
import type { Outcome, PostEvent } from './wall/post_changes';
import { ThreadLoader } from './wall/thread_loader';
import { WallLoader } from './wall/wall_loader';

/**
 * One wall, with the thread that is open above it. Whoever shows a wall makes one, and hands it to the cards, the
 * composer and the thread. Views read what is there from `wall` and `thread`, also while other things go on; the
 * states only tell what came of an event.
 */
export class WallPostBloc extends BlocEventStateBase<WallPostEvent, WallPostState> {
  private readonly known = new KnownPosts();
  readonly wall = new WallLoader(this.known);
  readonly thread = new ThreadLoader(this.known);
  private readonly likes = new Likes(this.known);
  private readonly changes = new PostChanges(this.known);
  private readonly newPosts = NewPosts.instance();

  /**
   * What was written also goes out when its page has been left: "Retry" and a new sign-in can come that late. It
   * never does in another customer's name.
   */
  override emitEvent(event: WallPostEvent): void {
    const isText =
      event instanceof WallPostEventPostToWall || event instanceof WallPostEventEditPost;
    if (isText && this.newPosts === NewPosts.instance()) this.begin(event);
    else super.emitEvent(event);
  }

  protected async *eventHandler(event: WallPostEvent): AsyncGenerator<WallPostState> {
    const caller = { event, bloc: this };
    if (event instanceof WallPostEventFetch) {
      yield* this.wall.fetch(event, caller, () => new WallPostState({ event }));
    } else if (event instanceof WallPostEventFetchReplies) {
      yield* this.thread.fetch(event.postId, caller, () => new WallPostState({ event }));
    } else if (event instanceof WallPostEventToggleLikeStatus) {
      yield* this.likes.toggle(event, caller);
    } else yield* this.change(event);
  }

  protected override failureState(event: WallPostEvent): WallPostState {
    return new WallPostState({ event, hasNetworkFailure: true });
  }

  private async *change(event: PostEvent) {
    const state = (outcome?: Outcome) => new WallPostState({ event, ...outcome });
    if (event instanceof WallPostEventPostToWall || event instanceof WallPostEventEditPost) {
      yield state({ isPosting: true });
    }
    const outcome = await this.changes.make(event, { event, bloc: this });
    if (event instanceof WallPostEventDeletePost && outcome?.postDeleted) {
      this.wall.posts.remove(({ id }) => id === event.post.id);
      this.thread.remove(event.post);
    }
    yield state(outcome);
    const { wall } = this.wall;
    // Pinned posts stand first.
    if (outcome?.isPinned !== undefined && wall) {
      this.emitEvent(new WallPostEventFetch({ ...wall, restart: true }));
    }
  }
}
