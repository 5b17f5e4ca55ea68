import type { WallPost } from '../../model/wall_posts/wall_post';
import { RevisionTracker } from '../../shared/revision_tracker';
import { singleton } from '../../shared/singletons';
import { StateStream } from '../../shared/state_stream';
import { KeyedSerialQueue } from '../../shared/serial_queue';
import { isLikeInFlight } from './likes';

/** A post that is pinned, or no longer, moves to another place on its wall. */
type ChangeKind = 'changed' | 'moved' | 'deleted';

interface PostChange {
  readonly post: WallPost;
  readonly what: ChangeKind;
  /** The wall on which the customer has done it. */
  readonly by: object;
}

/** For the parts of a wall: each change of a post is told to the other walls. */
export type NoteChange = (post: WallPost, what?: ChangeKind) => void;

/**
 * Every post has one record, however often it is loaded: all walls and threads that show it have the same likes,
 * counts and texts. What was asked for before a post changed does not undo that change.
 */
export class PostCache {
  static readonly instance = singleton('customer', () => new PostCache());

  /** Tells of what the customer does to a post, on whichever page. */
  readonly state = new StateStream<PostChange>();
  readonly beingReported = new WeakSet<WallPost>();
  private readonly posts = new Map<number, WallPost>();
  /** When each post changed last, in changes of this customer. */
  private readonly changes = new RevisionTracker<number>();
  private readonly deletedIds = new Set<number | undefined>();
  private readonly queue = new KeyedSerialQueue<WallPost>();

  /** To be called before posts are asked for. */
  begin(): number {
    return this.changes.now();
  }

  /** The records that stand for newly loaded ones. */
  adopt(loaded: readonly WallPost[], begun: number): WallPost[] {
    return loaded.flatMap((post) => {
      if (post.id === undefined) return post;
      // A page that was on its way then can still hold it.
      if (this.isDeleted(post.id)) return [];
      const known = this.posts.get(post.id);
      if (!known) this.posts.set(post.id, post);
      else if (!isLikeInFlight(known) && !this.changes.hasChangedSince(begun, post.id))
        Object.assign(known, post);
      return known ?? post;
    });
  }

  /**
   * What the customer does to one post goes out one after another, from whichever page, so that the last text stays
   * and nothing is done twice.
   */
  enqueue<T>(post: WallPost, change: () => Promise<T>): Promise<T> {
    return this.queue.run(post, change);
  }

  isDeleted(id: number | undefined): boolean {
    return id !== undefined && this.deletedIds.has(id);
  }

  /** The customer has changed the post, or tries to. */
  noteChange(change: PostChange): void {
    const { id } = change.post;
    if (id !== undefined) this.changes.note(id);
    if (change.what === 'deleted') this.deletedIds.add(id);
    this.state.publish(change);
  }
}
