import type { RepliesResponse } from '../../model/wall_posts/replies_response';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallService } from '../../services/wall_service';
import { quietlyAndSoon } from '../../services/http/back_end_call';
import type { Caller } from '../bloc_event_state_base';
import type { KnownPosts } from './known_posts';

/** The thread that is open: a post with its replies. */
export class ThreadLoader {
  /** Stays while the thread loads again, and when that fails. */
  replies: RepliesResponse | undefined;
  hasFailed = false;
  /** Of the first post. */
  postId: number | undefined;
  /** Another object with each load: only the latest one counts. */
  private latest = {};

  constructor(private readonly known: KnownPosts) {}

  async *fetch<S>(postId: number, caller: Caller, state: () => S): AsyncGenerator<S> {
    const load = (this.latest = {});
    if (postId !== this.postId) this.replies = undefined;
    this.postId = postId;
    this.hasFailed = false;
    const loading = this.load(postId, caller);
    yield state();
    const replies = await loading.catch((error: unknown) => {
      if (load === this.latest) this.hasFailed = true;
      throw error;
    });
    if (load !== this.latest) return;
    this.replies = replies ?? this.replies;
    this.hasFailed = !replies;
    yield state();
  }

  holds({ id }: WallPost): boolean {
    const { rootPost, threadPosts = [] } = this.replies ?? {};
    return id === this.postId || [rootPost, ...threadPosts].some((post) => post?.id === id);
  }

  remove({ id }: WallPost): void {
    if (!this.replies) return;
    this.replies.threadPosts = this.replies.threadPosts?.filter((post) => post.id !== id);
  }

  private async load(postId: number, caller: Caller): Promise<RepliesResponse | undefined> {
    const service = WallService.instance();
    const begun = this.known.begin();
    // A link can lead here before any wall has told where the pictures lie.
    const [replies] = await Promise.all([
      service.fetchReplies(postId, caller),
      service.prepareMedia(caller, quietlyAndSoon),
    ]);
    if (!replies) return undefined;
    const { rootPost, threadPosts = [] } = replies;
    replies.threadPosts = this.known.adopt(threadPosts, begun);
    replies.rootPost = rootPost && this.known.adopt([rootPost], begun)[0];
    return replies;
  }
}
