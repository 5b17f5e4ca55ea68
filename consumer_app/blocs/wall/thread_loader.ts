import type { RepliesResponse } from '../../model/wall_posts/replies_response';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallService } from '../../services/wall_service';
import { silentWithTimeout } from '../../services/http/back_end_call';
import type { Caller } from '../bloc_event_state_base';
import { Loadable } from '../pieces/loadable';
import type { PostCache } from './post_cache';

/** Loads the open thread: a post with its replies. */
export class ThreadLoader {
  replies = new Loadable<RepliesResponse>();
  /** The id of the thread's first post. */
  postId: number | undefined;

  constructor(private readonly postCache: PostCache) {}

  fetch<S>(postId: number, caller: Caller, state: () => S): AsyncGenerator<S> {
    // Use a new `Loadable` for another thread, so that responses for the previous one are ignored.
    if (postId !== this.postId) this.replies = new Loadable();
    this.postId = postId;
    return this.replies.load(() => this.load(postId, caller), state);
  }

  includes({ id }: WallPost): boolean {
    const { rootPost, threadPosts = [] } = this.replies.value ?? {};
    return id === this.postId || [rootPost, ...threadPosts].some((post) => post?.id === id);
  }

  remove({ id }: WallPost): void {
    const replies = this.replies.value;
    if (replies) replies.threadPosts = replies.threadPosts?.filter((post) => post.id !== id);
  }

  private async load(postId: number, caller: Caller): Promise<RepliesResponse | undefined> {
    const service = WallService.instance();
    const revision = this.postCache.currentRevision();
    // Also load the base URLs of photos and films. Only walls contain them, and a link can open a thread before any
    // wall has loaded.
    const [replies] = await Promise.all([
      service.fetchReplies(postId, caller),
      service.prepareMedia(caller, silentWithTimeout),
    ]);
    if (!replies) return undefined;
    const { rootPost, threadPosts = [] } = replies;
    replies.threadPosts = this.postCache.merge(threadPosts, revision);
    replies.rootPost = rootPost && this.postCache.merge([rootPost], revision)[0];
    return replies;
  }
}
