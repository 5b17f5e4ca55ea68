import { seedWallPosts } from '../seed/wall_posts.ts';
import type { WallKind, WallPost } from './wall_post.ts';

export class Walls {
  private posts = seedWallPosts();

  postsOn(kind: WallKind, urlString: string): WallPost[] {
    return this.posts.filter(
      (post) => post.parentId === undefined && post.kind === kind && post.urlString === urlString,
    );
  }

  find(id: number): WallPost | undefined {
    return this.posts.find((post) => post.id === id);
  }

  /** The oldest one first. */
  repliesTo({ id }: WallPost): WallPost[] {
    return this.posts
      .filter(({ parentId }) => parentId === id)
      .toSorted((one, other) => one.postedAt - other.postedAt);
  }

  lastActivityOf(post: WallPost): number {
    return this.repliesTo(post).at(-1)?.postedAt ?? post.postedAt;
  }
}
