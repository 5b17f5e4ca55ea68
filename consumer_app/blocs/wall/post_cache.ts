import type { WallPost } from '../../model/wall_posts/wall_post';
import { RevisionTracker } from '../../shared/revision_tracker';
import { singleton } from '../../shared/singletons';
import { StateStream } from '../../shared/state_stream';
import { KeyedSerialQueue } from '../../shared/serial_queue';
import { isLikeInFlight } from './likes';

/** `moved`: the post was pinned or unpinned, which changes its position on the wall. */
type ChangeKind = 'changed' | 'moved' | 'deleted';

interface PostChange {
  readonly post: WallPost;
  readonly kind: ChangeKind;
  /** The bloc that made the change. It ignores this notification, because it updates its own wall itself. */
  readonly source: object;
}

/** Call after changing a post, to update the other walls. */
export type PublishChange = (post: WallPost, kind?: ChangeKind) => void;

/**
 * Shares one record per post, so that all walls and threads show the same likes, counts and texts. Ignores stale
 * responses, which were requested before the customer changed the post.
 */
export class PostCache {
  static readonly instance = singleton('customer', () => new PostCache());

  /** Emits each change that the customer makes to a post, on any page. */
  readonly state = new StateStream<PostChange>();
  readonly beingReported = new WeakSet<WallPost>();
  private readonly posts = new Map<number, WallPost>();
  /** Records when the customer last changed each post, to detect stale responses. */
  private readonly changes = new RevisionTracker<number>();
  private readonly deletedIds = new Set<number | undefined>();
  private readonly queue = new KeyedSerialQueue<WallPost>();

  /**
   * Returns the current revision. Call this before loading posts, and pass the revision to `merge`, which detects stale
   * records.
   */
  currentRevision(): number {
    return this.changes.now();
  }

  /**
   * Updates the shared records of posts with loaded values, and returns these records without deleted posts. Skips the
   * update if the customer has changed the post since `revision`, or if a like of the post is being saved.
   */
  merge(loaded: readonly WallPost[], revision: number): WallPost[] {
    return loaded.flatMap((post) => {
      if (post.id === undefined) return post;
      // Leave out deleted posts. A response that was requested before the deletion can still contain them.
      if (this.isDeleted(post.id)) return [];
      const sharedPost = this.posts.get(post.id);
      if (!sharedPost) this.posts.set(post.id, post);
      else if (!isLikeInFlight(sharedPost) && !this.changes.hasChangedSince(revision, post.id))
        Object.assign(sharedPost, post);
      return sharedPost ?? post;
    });
  }

  /**
   * Makes a change wait for earlier changes of the same post, including those from other pages. So the latest edit
   * wins, and a repeated deletion isn't sent.
   */
  enqueue<T>(post: WallPost, change: () => Promise<T>): Promise<T> {
    return this.queue.run(post, change);
  }

  isDeleted(id: number | undefined): boolean {
    return id !== undefined && this.deletedIds.has(id);
  }

  /**
   * Notifies all walls that a post was changed. Call this after each change to a shared `WallPost` object, even while
   * the back end is still saving the change.
   */
  publishChange(change: PostChange): void {
    const { id } = change.post;
    if (id !== undefined) this.changes.recordChange(id);
    if (change.kind === 'deleted') this.deletedIds.add(id);
    this.state.publish(change);
  }
}
