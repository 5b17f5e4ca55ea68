import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { AuthService } from '../../services/auth_service';
import { WallService } from '../../services/wall_service';
import type { Wall } from '../../services/wall_service';
import type { Caller } from '../bloc_event_state_base';
import type { WallPostEventFetch } from '../events/bloc_wall_post_event';
import { PagedList } from '../pieces/paged_list';
import type { Page } from '../pieces/paged_list';
import type { PostCache } from './post_cache';

const allPosts = 'ALL';

/**
 * The cursor of the first page of posts. Each later cursor comes from the last post on the previous page. It is the
 * time when that post was written or, in the order `activity`, the time of its latest activity.
 */
const firstCursor = Infinity;

/** Loads the posts of one wall page by page, in the chosen order and with the chosen filter. */
export class WallLoader {
  readonly posts = new PagedList<WallPost>(firstCursor);
  /**
   * The back end's name of the chosen filter, such as "OWN" for the customer's own posts. `undefined` shows all posts.
   */
  filter: string | undefined;
  orderBy: WallPostOrder | undefined;
  /** The wall that was requested last. */
  wall: Wall | undefined;

  constructor(private readonly postCache: PostCache) {}

  /**
   * Loads the first or the next posts of a wall. Yields a state when a request begins, and another when it ends, unless
   * its response is stale.
   */
  async *fetch<S>({ page }: WallPostEventFetch, caller: Caller, state: () => S): AsyncGenerator<S> {
    const { lastPost, restart = false, urlString, wallPostType } = page;
    this.wall = { urlString, wallPostType };
    const hasQueryChanged = this.applyQuery(page);
    const { items } = this.posts;
    const isEmpty = items?.length === 0;
    if (restart || hasQueryChanged || isEmpty)
      // Don't keep an empty list while reloading: the page would say that the wall has no posts.
      this.posts.startOver({ keepsItems: !hasQueryChanged && !isEmpty });
    else if (!items && lastPost)
      this.posts.startOver({ cursor: this.timeOf(lastPost) ?? firstCursor });
    // Ignore a request for a page that is already loaded.
    else if (items && lastPost !== items.at(-1)) return;
    yield* this.posts.load((cursor) => this.fetchPage(page, cursor, caller), state);
  }

  /** Applies the filter and the order. Returns true if they changed, so that the loaded posts no longer match. */
  private applyQuery({ filter = this.filter, orderBy = this.orderBy }: WallPostEventFetch['page']) {
    const { filter: previousFilter, orderBy: previousOrder } = this;
    this.filter = filter === allPosts ? undefined : filter;
    this.orderBy = orderBy ?? AuthService.instance().wallPostOrder ?? WallPostOrder.activity;
    return this.filter !== previousFilter || this.orderBy !== (previousOrder ?? this.orderBy);
  }

  private async fetchPage(
    wall: WallPostEventFetch['page'],
    cursor: number,
    caller: Caller,
  ): Promise<Page<WallPost, number> | undefined> {
    const revision = this.postCache.currentRevision();
    const page = await WallService.instance().fetchPage(
      wall,
      {
        ...(cursor !== firstCursor && { commentActivityTimestamp: cursor }),
        orderBy: AuthService.instance().getWallPostOrderKey(this.orderBy!),
        filter: this.filter,
      },
      caller,
    );
    if (!page?.wallPosts) return page && cursor !== firstCursor ? { items: [] } : undefined;
    const last = page.wallPosts.at(-1);
    return {
      items: this.postCache.merge(page.wallPosts, revision),
      next: page.moreToLoad && last ? this.timeOf(last) : undefined,
    };
  }

  private timeOf({ commentActivityDate, postedDate }: WallPost): number | undefined {
    const date = this.orderBy === WallPostOrder.newest ? postedDate : commentActivityDate;
    return date?.getTime();
  }
}
