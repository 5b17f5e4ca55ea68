import { followUp } from '../shared/event_origin';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  WallPostEventDeletePost,
  WallPostEventEditPost,
  WallPostEventFetch,
  WallPostEventFetchReplies,
  WallPostEventGetLikes,
  WallPostEventPostToWall,
  WallPostEventToggleLikeStatus,
} from './events/bloc_wall_post_event';
import type { WallPostEvent } from './events/bloc_wall_post_event';
import type { WallPost } from '../model/wall_posts/wall_post';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { WallPostState } from './states/bloc_wall_post_state';
import { PostCache } from './wall/post_cache';
import type { PublishChange } from './wall/post_cache';
import { Likes } from './wall/likes';
import { PostChanges } from './wall/post_changes';
import type { Outcome, PostEvent } from './wall/post_changes';
import { ThreadLoader } from './wall/thread_loader';
import { WallLoader } from './wall/wall_loader';

/**
 * Loads and changes the posts of a wall and of its open thread. Each view of a wall creates its own bloc, and shares it
 * with the page of the thread. Read the posts from `wall` and `thread`, not from a state.
 */
export class WallPostBloc extends BlocEventStateBase<WallPostEvent, WallPostState> {
  private readonly postCache = PostCache.instance();
  readonly wall = new WallLoader(this.postCache);
  readonly thread = new ThreadLoader(this.postCache);
  private readonly publishChange: PublishChange = (post, kind = 'changed') =>
    this.postCache.publishChange({ post, kind, source: this });
  private readonly likes = new Likes(this.publishChange);
  private readonly changes = new PostChanges(this.postCache, this.publishChange);
  private readonly isSameCustomer = createCustomerGuard();
  private readonly unsubscribe = this.postCache.state.subscribe(() => this.handlePostChange());

  /**
   * Returns true if "Retry" may send the event after the page was closed. The event must be a change, and the customer
   * must not have signed out.
   */
  protected override readonly outlivesPage = (event: WallPostEvent): boolean => {
    const isLoadEvent =
      event instanceof WallPostEventFetch ||
      event instanceof WallPostEventFetchReplies ||
      event instanceof WallPostEventGetLikes;
    return !isLoadEvent && this.isSameCustomer();
  };

  override dispose(): void {
    this.unsubscribe();
    super.dispose();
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
    } else if (event instanceof WallPostEventGetLikes) yield state();
    const outcome = await this.changes.handle(event, { event, bloc: this });
    if (outcome?.postDeleted && event instanceof WallPostEventDeletePost) this.remove(event.post);
    yield state(outcome);
    if (outcome?.isPinned !== undefined) this.reloadWall(event);
  }

  /** Applies a change that the customer made on another page. */
  private handlePostChange(): void {
    const { post, source, kind } = this.postCache.state.latest!;
    const isOnWall = this.wall.posts.items?.some(({ id }) => id === post.id) ?? false;
    if (source === this || (!isOnWall && !this.thread.includes(post))) return;
    if (kind === 'deleted') this.remove(post);
    this.state.publish(new WallPostState());
    if (kind === 'moved' && isOnWall) this.reloadWall();
  }

  private remove(post: WallPost): void {
    this.wall.posts.remove(({ id }) => id === post.id);
    this.thread.remove(post);
  }

  /** Reloads the wall after a post was pinned or unpinned, because pinned posts come first. */
  private reloadWall(cause: object = {}): void {
    const { wall } = this.wall;
    if (wall) this.emitEvent(followUp(new WallPostEventFetch({ ...wall, restart: true }), cause));
  }
}
