import type { Caller } from '../blocs/bloc_event_state_base';
import type { Customer } from '../model/customer';
import { LikersResponse } from '../model/wall_posts/likers_response';
import { RepliesResponse } from '../model/wall_posts/replies_response';
import type { WallPost } from '../model/wall_posts/wall_post';
import { WallPostType, wallPostTypeMapping } from '../model/wall_posts/wall_post_type';
import { WallResponse } from '../model/wall_posts/wall_response';
import { Response } from '../model/response';
import { singleton } from '../shared/singletons';
import { path } from '../shared/url';
import type { Query } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, silentWithTimeout } from './http/back_end_call';
import { envelopeCode } from './http/envelope_code';
import type { CheckOptions } from './http/request_options';
import type { GetOptions } from './http/request_options';

/** Identifies a wall of posts by its type and its owner, such as a customer or a group. */
export interface Wall {
  readonly wallPostType: WallPostType;
  readonly urlString: string;
}

export type ReadOptions = Pick<
  CheckOptions & GetOptions,
  'allowReauthCancel' | 'noRetryOnTimeout' | 'onFailure' | 'timeLimit'
>;

/**
 * Loads walls. Also holds the base URLs of pictures and films, which the back end sends with a wall. Until a wall has
 * loaded, these URLs are empty: call `prepareMedia` to load them.
 */
export class WallService {
  static readonly instance = singleton('customer', () => new WallService());

  kImagePath = '';
  kVideoPath = '';
  /**
   * `kPolicy` and `kSignature` are sent with each upload of a picture to the file store, which refuses pictures without
   * them.
   */
  kPolicy = '';
  kSignature = '';

  async fetchPage(
    { wallPostType, urlString }: Wall,
    query: Query,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<WallResponse | undefined> {
    const requestPath = path`newwall/${wallPostTypeMapping[wallPostType]}/${urlString}`;
    const page = await callBackEnd(caller, 'get', requestPath, {
      allowReauthCancel: true,
      ...options,
      query,
      codes: { 404: 'read' },
      read(data, json) {
        const isFound = Response.fromJson(json).metaData?.responseCode !== 404;
        return isFound ? WallResponse.fromJson(data) : new WallResponse({ wallPosts: [] });
      },
    });
    // A response can lack any of these values. Keep the previous value then.
    this.kImagePath = page?.imagePath || this.kImagePath;
    this.kVideoPath = page?.videoPath || this.kVideoPath;
    this.kPolicy = page?.policy || this.kPolicy;
    this.kSignature = page?.signature || this.kSignature;
    return page;
  }

  /**
   * Loads the base URLs of pictures and films, unless a wall has already loaded them. Call this before showing pictures
   * or films outside of a wall.
   */
  async prepareMedia(caller: Caller, options?: ReadOptions): Promise<void> {
    if (!this.kImagePath) await this.readOwnWall(caller, options);
  }

  /**
   * Reloads `kPolicy` and `kSignature`, which expire, before the customer uploads pictures. Loads the customer's own
   * wall for that, since not every wall contains these values. Returns false on failure.
   */
  prepareUploads(caller: Caller, options?: ReadOptions): Promise<boolean> {
    return this.readOwnWall(caller, { allowReauthCancel: 'resend', ...options });
  }

  private async readOwnWall(caller: Caller, options?: ReadOptions): Promise<boolean> {
    const { urlString } = AuthService.instance();
    if (!urlString) return true;
    const wall = { wallPostType: WallPostType.customer, urlString };
    const query = { orderBy: 'ACTIVITY', filter: undefined };
    return (await this.fetchPage(wall, query, caller, options)) !== undefined;
  }

  fetchReplies(
    postId: number,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<RepliesResponse | undefined> {
    return callBackEnd(caller, 'get', path`wall/${postId}/replies`, {
      ...options,
      read: (data) => RepliesResponse.fromJson(data),
    });
  }

  /**
   * Returns a post with its replies, or `'gone'` if the post no longer exists. Returns `undefined` if it is unknown
   * whether the post exists, such as during maintenance.
   */
  findThread(postId: number, caller: Caller): Promise<RepliesResponse | 'gone' | undefined> {
    return callBackEnd<RepliesResponse | 'gone' | undefined>(
      caller,
      'get',
      path`wall/${postId}/replies`,
      {
        ...silentWithTimeout,
        // Check that the 404 is from the back end itself. A proxy can also send one, although the post still exists.
        codes: { 404: (response) => (envelopeCode(response) === 404 ? 'gone' : undefined) },
        read: (data) => RepliesResponse.fromJson(data),
      },
    );
  }

  /** Returns a post or a reply as the back end has stored it, to check a change whose response was lost. */
  async fetchPost(postId: number, caller: Caller): Promise<WallPost | undefined> {
    const { rootPost, threadPosts = [] } =
      (await this.fetchReplies(postId, caller, silentWithTimeout)) ?? {};
    return [rootPost, ...threadPosts].find((post) => post?.id === postId);
  }

  fetchLikers(postId: number, caller: Caller): Promise<Customer[] | undefined> {
    return callBackEnd(caller, 'get', path`wall/${postId}/likes`, {
      read: (data) => LikersResponse.fromJson(data).likers ?? [],
    });
  }
}
