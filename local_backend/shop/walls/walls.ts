import { firstPosts, manyPosts } from './first_posts.ts';
import { type NewWallPost, type WallKind, type WallPost, wallPost } from './wall_post.ts';

/** Every post of the community, on whatever wall it stands. */
export class Walls {
  /** The newest one first. */
  private posts = firstPosts();
  private lastId = Math.max(...this.posts.map(({ id }) => id));

  /** Those that are no replies. */
  get all(): readonly WallPost[] {
    return this.posts.filter(({ parentId }) => parentId === undefined);
  }

  on(kind: WallKind, urlString: string): readonly WallPost[] {
    return this.all.filter((post) => post.kind === kind && post.urlString === urlString);
  }

  find(id: number): WallPost | undefined {
    return this.posts.find((post) => post.id === id);
  }

  /** The oldest one first. */
  repliesTo({ id }: WallPost): WallPost[] {
    return this.posts.filter(({ parentId }) => parentId === id).toReversed();
  }

  /** Replies, too. */
  countBy(author: string): number {
    return this.posts.filter((post) => post.author === author).length;
  }

  lastActivityOf(post: WallPost): number {
    return this.repliesTo(post).at(-1)?.postedAt ?? post.postedAt;
  }

  /** Makes the wall of the demo customer that long. */
  fill(count: number): void {
    this.posts = manyPosts(count);
  }

  add(post: NewWallPost): void {
    this.lastId += 1;
    // A page begins after the time of the post before it, so each needs its own.
    const postedAt = Math.max(Date.now(), (this.posts[0]?.postedAt ?? 0) + 1);
    this.posts.unshift(wallPost({ ...post, id: this.lastId, postedAt }));
  }

  /** With the first post of a thread its replies go, too. */
  remove({ id }: WallPost): void {
    this.posts = this.posts.filter((post) => post.id !== id && post.parentId !== id);
  }
}
