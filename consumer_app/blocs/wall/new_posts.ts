import { isSameText } from '../../model/readable_text';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { WallPostOrder } from '../../model/wall_posts/wall_post_order';
import { wallPostTypeMapping } from '../../model/wall_posts/wall_post_type';
import { AuthService } from '../../services/auth_service';
import { silent } from '../../services/http/back_end_call';
import { changeAtBackEnd } from '../../services/http/changes';
import { WallService } from '../../services/wall_service';
import type { ReadOptions } from '../../services/wall_service';
import { createCustomerGuard } from '../../shared/customer_guard';
import { singleton } from '../../shared/singletons';
import { InFlight } from '../../shared/in_flight';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';
import type { NewPost } from '../events/bloc_wall_post_event';
import { MediaUploads } from './media_uploads';

const pollOptions = { timeLimit: 10_000, noRetryOnTimeout: true };

interface Attempt {
  readonly post: NewPost;
  /** What the customer had written there before, in the same words. */
  readonly formerIds: ReadonlySet<number | undefined>;
}

/** A wall, or a thread on it. */
type Place = Omit<NewPost, 'comment'>;

const isSamePlace = (one: Place, other: Place): boolean =>
  one.urlString === other.urlString &&
  one.wallPostType === other.wallPostType &&
  one.parentPost?.id === other.parentPost?.id;

const isSame = (one: NewPost, other: NewPost): boolean =>
  one.comment === other.comment && isSamePlace(one, other);

/**
 * Sends what the customer has written, so that it stands on its wall once. Nobody but the wall itself knows whether
 * a post without an answer was made: it is read before each try, and after a lost answer.
 */
export class NewPosts {
  /** The customer can leave a wall in the middle, and send the same text from another page. */
  static readonly instance = singleton('customer', () => new NewPosts());

  private readonly uploads = new MediaUploads();
  private readonly isSameCustomer = createCustomerGuard();
  /** Those of which nobody knows whether they were made. */
  private readonly uncertain = new Set<Attempt>();

  /** What is on its way, with whether it gets there. */
  private readonly inFlight = new InFlight<NewPost, boolean>();

  /** Whether the post is on its wall. If not, the customer knows. */
  send(post: NewPost, caller: Caller): Promise<boolean> {
    const former = this.inFlight.findBy((each) => isSame(each, post));
    return former ?? this.inFlight.share(post, () => this.make(post, caller));
  }

  /** For a page that opens again in the middle: whether what is on its way there arrives. */
  findInFlight(place: Place): Promise<boolean> | undefined {
    return this.inFlight.findBy((post) => isSamePlace(post, place));
  }

  private async make(post: NewPost, caller: Caller): Promise<boolean> {
    const ids = await this.findSame(post, caller, { allowReauthCancel: 'inPlace' });
    if (!ids) return false;
    const former = [...this.uncertain].find((attempt) => isSame(attempt.post, post));
    const attempt = former ?? { post, formerIds: new Set(ids) };
    if (this.isMade(attempt, ids)) {
      this.uncertain.delete(attempt);
      return true;
    }
    const media = await this.uploads.send(post, caller);
    // A film takes minutes. Whoever has signed in meanwhile has not written this.
    return media !== undefined && this.isSameCustomer() && this.submit(attempt, media, caller);
  }

  private async submit(attempt: Attempt, media: object, caller: Caller): Promise<boolean> {
    const { comment, parentPost, urlString, wallPostType } = attempt.post;
    const wall = path`wall/${wallPostTypeMapping[wallPostType]}/${urlString}/post-comment`;
    this.uncertain.add(attempt);
    const outcome = await changeAtBackEnd(caller, 'post', wall, {
      query: {
        source: 'FIRE',
        comment,
        ...(parentPost && { parentCommentId: parentPost.commentId }),
        ...media,
      },
      logRequestParams: false,
      isApplied: async () => {
        const ids = await this.findSame(attempt.post, caller, silent);
        return ids && this.isMade(attempt, ids);
      },
    });
    if (outcome !== 'lost') this.uncertain.delete(attempt);
    return outcome === 'done';
  }

  private isMade({ formerIds }: Attempt, ids: readonly (number | undefined)[]): boolean {
    return ids.some((id) => !formerIds.has(id));
  }

  /** The customer's newest posts with this text, where it is to stand. */
  private async findSame({ comment, ...place }: NewPost, caller: Caller, options: ReadOptions) {
    const { urlString } = AuthService.instance();
    return (await this.readNewest(place, caller, { ...pollOptions, ...options }))
      ?.filter((post) => post.posterUrl === urlString && isSameText(post.comment, comment))
      .map(({ id }) => id);
  }

  private async readNewest(
    { parentPost, ...wall }: Place,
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
