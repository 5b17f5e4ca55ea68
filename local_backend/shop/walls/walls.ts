import { firstPosts, manyPosts } from './first_posts.ts';
import { type NewWallPost, type WallKind, type WallPost, wallPost } from './wall_post.ts';

/** All posts of the community, on all walls. */
export class Walls {
  /** Newest first. */
  private posts = firstPosts();
  private lastId = Math.max(...this.posts.map(({ id }) => id));

  /** Excludes replies. */
  get all(): readonly WallPost[] {
    return this.posts.filter(({ parentId }) => parentId === undefined);
  }

  on(kind: WallKind, urlString: string): readonly WallPost[] {
    return this.all.filter((post) => post.kind === kind && post.urlString === urlString);
  }

  find(id: number): WallPost | undefined {
    return this.posts.find((post) => post.id === id);
  }

  /** Oldest first. */
  repliesTo({ id }: WallPost): WallPost[] {
    return this.posts.filter(({ parentId }) => parentId === id).toReversed();
  }

  /** Includes replies. */
  countBy(author: string): number {
    return this.posts.filter((post) => post.author === author).length;
  }

  lastActivityOf(post: WallPost): number {
    return this.repliesTo(post).at(-1)?.postedAt ?? post.postedAt;
  }

  /** Replaces all posts on all walls by `count` posts on the demo customer's wall. */
  fill(count: number): void {
    this.posts = manyPosts(count);
  }

  add(post: NewWallPost): void {
    this.lastId += 1;
    // Give each post a different time. To load the next page of a wall, the app sends the time of the last post it has.
    const postedAt = Math.max(Date.now(), (this.posts[0]?.postedAt ?? 0) + 1);
    this.posts.unshift(wallPost({ ...post, id: this.lastId, postedAt }));
  }

  /** Removes the replies to the post as well. */
  remove({ id }: WallPost): void {
    this.posts = this.posts.filter((post) => post.id !== id && post.parentId !== id);
  }
}
