import type { WallPost } from '../../model/wall_posts/wall_post';

/**
 * Every post has one record, however often it is loaded: a wall and the thread above it show the same likes,
 * counts and texts. What was asked for before a post changed does not undo that change.
 */
export class KnownPosts {
  private readonly posts = new Map<number, WallPost>();
  /** When each post changed last, in changes of this wall. */
  private readonly changes = new Map<number, number>();
  private changesMade = 0;
  private readonly deletedIds = new Set<number | undefined>();

  /** To be called before posts are asked for. */
  begin(): number {
    return this.changesMade;
  }

  /** The records that stand for newly loaded ones. */
  adopt(loaded: readonly WallPost[], begun: number): WallPost[] {
    return loaded.flatMap((post) => {
      if (post.id === undefined) return post;
      if (this.deletedIds.has(post.id)) return [];
      const known = this.posts.get(post.id);
      if (!known) this.posts.set(post.id, post);
      else if ((this.changes.get(post.id) ?? 0) <= begun) Object.assign(known, post);
      return known ?? post;
    });
  }

  /** The post has been deleted. A page that was on its way then can still hold it. */
  forget({ id }: WallPost): void {
    this.deletedIds.add(id);
  }

  /** The customer has changed the post, or is about to. */
  noteChange({ id }: WallPost): void {
    if (id !== undefined) this.changes.set(id, ++this.changesMade);
  }
}
