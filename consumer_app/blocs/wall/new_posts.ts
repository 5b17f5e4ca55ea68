import { isSameText } from '../../model/html_text';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { wallPostTypeMapping } from '../../model/wall_posts/wall_post_type';
import { AuthService } from '../../services/auth_service';
import { silent } from '../../services/http/back_end_call';
import { changeAtBackEnd } from '../../services/http/changes';
import type { ChangeOutcome } from '../../services/http/changes';
import { readModifyWrite } from '../../services/http/read_modify_write';
import { HttpService } from '../../services/http_service';
import { WallService } from '../../services/wall_service';
import type { ReadOptions } from '../../services/wall_service';
import { createCustomerGuard } from '../../shared/create_customer_guard';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';
import type { NewPost } from '../events/bloc_wall_post_event';
import { MediaUploads } from './media_uploads';

const pollOptions = { timeLimit: 10_000, noRetryOnTimeout: true };

interface Attempt {
  readonly post: NewPost;
  /**
   * The ids of the customer's earlier posts with the same text. A post with this text and any other id is the new one.
   */
  readonly earlierIds: ReadonlySet<number | undefined>;
}

/** The wall or thread that a post is for. If there is a `parentPost`, this is the thread of that post. */
type Destination = Omit<NewPost, 'comment'>;

const hasSameDestination = (one: Destination, other: Destination): boolean =>
  one.urlString === other.urlString &&
  one.wallPostType === other.wallPostType &&
  one.parentPost?.id === other.parentPost?.id;

const isSame = (one: NewPost, other: NewPost): boolean =>
  one.comment === other.comment && hasSameDestination(one, other);

/**
 * Sends new posts, and prevents duplicates after a lost response. To check whether a post was added, loads its wall or
 * thread: before each attempt, and repeatedly after a lost response.
 */
export class NewPosts {
  /** Shared by all pages: the customer can close a wall while posting, and send the same text from another page. */
  static readonly instance = singleton('customer', () => new NewPosts());

  private readonly uploads = new MediaUploads();
  private readonly isSameCustomer = createCustomerGuard();
  /** Attempts to post whose result is unknown. */
  private readonly unresolved = new Set<Attempt>();

  private readonly inFlight = new InFlight<NewPost, ChangeOutcome>();

  /**
   * Sends a post, unless the same post is already in flight. Shows errors itself, but none if the customer has cancelled
   * the password prompt.
   */
  send(post: NewPost, caller: Caller): Promise<ChangeOutcome> {
    const previous = this.inFlight.findBy((each) => isSame(each, post));
    return previous ?? this.inFlight.share(post, () => this.sendOnce(post, caller));
  }

  /** Finds a post that is in flight to this wall or thread, so that a reopened page can wait for it. */
  findInFlight(destination: Destination): Promise<ChangeOutcome> | undefined {
    return this.inFlight.findBy((post) => hasSameDestination(post, destination));
  }

  private async sendOnce(post: NewPost, caller: Caller): Promise<ChangeOutcome> {
    const previous = [...this.unresolved].find((attempt) => isSame(attempt.post, post));
    const outcome = await readModifyWrite(
      (options) => this.findSamePostIds(post, caller, options),
      async (ids) => {
        const attempt = previous ?? { post, earlierIds: new Set(ids) };
        if (this.isAdded(attempt, ids)) {
          this.unresolved.delete(attempt);
          return 'done';
        }
        HttpService.instance().resumeSlowChange(caller);
        return readModifyWrite(
          (options) => this.uploads.send(post, caller, { ...options, noRetryOnTimeout: false }),
          (media) => this.submit(attempt, media, caller),
        );
      },
    );
    // The previous attempt may have been published.
    return outcome === 'givenUp' && previous && this.unresolved.has(previous) ? 'lost' : outcome;
  }

  private async submit(attempt: Attempt, media: object, caller: Caller): Promise<ChangeOutcome> {
    HttpService.instance().resumeSlowChange(caller);
    // Uploading a film can take minutes. Drop the post if the customer has signed out by then.
    if (!this.isSameCustomer()) return 'refused';
    const { comment, parentPost, urlString, wallPostType } = attempt.post;
    const wall = path`wall/${wallPostTypeMapping[wallPostType]}/${urlString}/post-comment`;
    this.unresolved.add(attempt);
    const outcome = await changeAtBackEnd(caller, 'post', wall, {
      query: {
        source: 'FIRE',
        comment,
        ...(parentPost && { parentCommentId: parentPost.commentId }),
        ...media,
      },
      logRequestParams: false,
      isApplied: async () => {
        const ids = await this.findSamePostIds(attempt.post, caller, silent);
        return ids && this.isAdded(attempt, ids);
      },
    });
    if (outcome !== 'lost') this.unresolved.delete(attempt);
    return outcome;
  }

  private isAdded({ earlierIds }: Attempt, ids: readonly (number | undefined)[]): boolean {
    return ids.some((id) => !earlierIds.has(id));
  }

  /** Returns the ids of the customer's newest posts with this text, on the same wall or thread. */
  private async findSamePostIds(
    { comment, ...destination }: NewPost,
    caller: Caller,
    options: ReadOptions,
  ) {
    const { urlString } = AuthService.instance();
    return (await this.fetchNewest(destination, caller, { ...pollOptions, ...options }))
      ?.filter((post) => post.posterUrl === urlString && isSameText(post.comment, comment))
      .map(({ id }) => id);
  }

  private async fetchNewest(
    { parentPost, ...wall }: Destination,
    caller: Caller,
    options: ReadOptions,
  ): Promise<WallPost[] | undefined> {
    const service = WallService.instance();
    if (parentPost?.id !== undefined) {
      const thread = await service.fetchReplies(parentPost.id, caller, options);
      return thread && (thread.threadPosts ?? []);
    }
    const orderBy = AuthService.instance().getWallPostOrderKey(WallPostOrder.newest);
    const page = await service.fetchPage(wall, { orderBy, filter: undefined }, caller, options);
    return page && (page.wallPosts ?? []);
  }
}
