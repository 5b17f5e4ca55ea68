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

/** Whose wall it is. */
export interface Wall {
  readonly wallPostType: WallPostType;
  readonly urlString: string;
}

export type ReadOptions = Pick<
  CheckOptions & GetOptions,
  'allowReauthCancel' | 'noRetryOnTimeout' | 'reportFailure' | 'timeLimit'
>;

/**
 * What walls hold, and where the pictures and films of all walls lie. The back end tells that with each page of a
 * wall, so it is unknown until the first one has come: see `prepareMedia`.
 */
export class WallService {
  static readonly instance = singleton('customer', () => new WallService());

  kImagePath = '';
  kVideoPath = '';
  /** Without these two the file store takes no picture. */
  kPolicy = '';
  kSignature = '';

  async fetchPage(
    { wallPostType, urlString }: Wall,
    query: Query,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<WallResponse | undefined> {
    const address = path`newwall/${wallPostTypeMapping[wallPostType]}/${urlString}`;
    const page = await callBackEnd(caller, 'get', address, {
      allowReauthCancel: true,
      ...options,
      query,
      codes: { 404: 'read' },
      read(data, json) {
        const isThere = Response.fromJson(json).metaData?.responseCode !== 404;
        return isThere ? WallResponse.fromJson(data) : new WallResponse({ wallPosts: [] });
      },
    });
    // A page without them says nothing about the other walls.
    this.kImagePath = page?.imagePath || this.kImagePath;
    this.kVideoPath = page?.videoPath || this.kVideoPath;
    this.kPolicy = page?.policy || this.kPolicy;
    this.kSignature = page?.signature || this.kSignature;
    return page;
  }

  /** For whoever shows media before a wall has been read: the customer's own one tells where they lie. */
  async prepareMedia(caller: Caller, options?: ReadOptions): Promise<void> {
    if (!this.kImagePath) await this.readOwnWall(caller, options);
  }

  /**
   * For whoever sends pictures. The file store asks for a permission, which ends after a while, and walls on which the
   * customer may show none don't have one: their own has. False when it could not be had.
   */
  prepareUploads(caller: Caller, options?: ReadOptions): Promise<boolean> {
    return this.readOwnWall(caller, { allowReauthCancel: 'inPlace', ...options });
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
   * For whoever has to know whether a post still exists. Only a 404 says that it does not: during its maintenance
   * the back end refuses everything.
   */
  findThread(postId: number, caller: Caller): Promise<RepliesResponse | 'gone' | undefined> {
    return callBackEnd<RepliesResponse | 'gone' | undefined>(
      caller,
      'get',
      path`wall/${postId}/replies`,
      {
        ...silentWithTimeout,
        // A server on the way can find nothing either.
        codes: { 404: (reply) => (envelopeCode(reply) === 404 ? 'gone' : undefined) },
        read: (data) => RepliesResponse.fromJson(data),
      },
    );
  }

  /** A post or a reply as the back end has it, for whoever has changed it and got no answer. */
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
