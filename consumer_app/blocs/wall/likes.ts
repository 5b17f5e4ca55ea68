import type { Customer } from '../../model/customer';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { AuthService } from '../../services/auth_service';
import { changeAtBackEnd } from '../../services/http/changes';
import { WallService } from '../../services/wall_service';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';
import type { WallPostEventToggleLikeStatus } from '../events/bloc_wall_post_event';
import { OptimisticValue } from '../pieces/optimistic_value';
import { WallPostState } from '../states/bloc_wall_post_state';

/** Whether the customer likes each post, updated optimistically. Shared by all walls. */
const likesByPost = new WeakMap<WallPost, OptimisticValue>();

/**
 * True while a like, or its removal, is being saved. A post that loads during this time can still have the previous
 * value.
 */
export const isLikeInFlight = (post: WallPost): boolean => likesByPost.get(post)?.isSaving ?? false;

/**
 * Returns the customers who like a post. While the customer's own like is being saved, corrects the response, which can
 * be outdated.
 */
export async function fetchLikers(post: WallPost, caller: Caller): Promise<Customer[] | undefined> {
  const wasInFlight = isLikeInFlight(post);
  const likers = await WallService.instance().fetchLikers(post.id ?? 0, caller);
  const { customer } = AuthService.instance();
  if (!likers || !customer || !(wasInFlight || isLikeInFlight(post))) return likers;
  const others = likers.filter(({ urlString }) => urlString !== customer.urlString);
  return post.liked ? [...others, customer] : others;
}

/** Saves likes. Updates the post and its number of likes optimistically. */
export class Likes {
  constructor(private readonly publishChange: (post: WallPost) => void) {}

  toggle(event: WallPostEventToggleLikeStatus, caller: Caller): AsyncGenerator<WallPostState> {
    const { liked, post } = event;
    const toggle = this.toggleFor(post);
    return toggle.change(liked, caller, (outcome) => {
      this.updatePost(post, toggle.shown);
      return new WallPostState({ event, hasNetworkFailure: outcome && outcome !== 'done' });
    });
  }

  private toggleFor(post: WallPost): OptimisticValue {
    const { id = 0, liked = false } = post;
    const toggle =
      likesByPost.get(post) ??
      new OptimisticValue(liked, {
        save: (like, caller, changeOptions) =>
          changeAtBackEnd(caller, 'post', path`wall/${id}/review-comment`, {
            ...changeOptions,
            requiresResponseCode: false,
            query: { like },
          }),
        read: async (caller) => (await WallService.instance().fetchPost(id, caller))?.liked,
      });
    likesByPost.set(post, toggle);
    // If a reload has changed `liked` since the last tap, start from the reloaded value.
    if (toggle.shown !== liked) toggle.setSaved(liked);
    return toggle;
  }

  private updatePost(post: WallPost, liked: boolean): void {
    if (liked !== (post.liked ?? false)) {
      post.liked = liked;
      post.likes = Math.max(0, (post.likes ?? 0) + (liked ? 1 : -1));
    }
    this.publishChange(post);
  }
}
