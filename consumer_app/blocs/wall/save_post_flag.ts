import type { WallPost } from '../../model/wall_posts/wall_post';
import { changeAtBackEnd } from '../../services/http/changes';
import type { ChangeOutcome } from '../../services/http/changes';
import { WallService } from '../../services/wall_service';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';

export type PostFlag = 'favourite' | 'pinned' | 'unsubscribed';

const requests = {
  favourite: ({ id }: WallPost, favourite: boolean) => ({
    address: path`wall/wall_post_set_favourite`,
    query: { wallPostId: id, favourite },
  }),
  pinned: ({ id }: WallPost, pinned: boolean) => ({
    address: path`wall/wall_post_set_pinned`,
    query: { wallPostId: id, pinned },
  }),
  unsubscribed: ({ commentId }: WallPost, unsubscribed: boolean) => ({
    address: path`wall/wall_post_unsubscribe`,
    query: { wallCommentId: commentId, subscribe: !unsubscribed },
  }),
};

/** Saves a flag of a post, such as `pinned`. Updates the post once the back end has accepted the change. */
export async function savePostFlag(
  post: WallPost,
  flag: PostFlag,
  value: boolean,
  caller: Caller,
): Promise<ChangeOutcome> {
  const { address, query } = requests[flag](post, value);
  const outcome = await changeAtBackEnd(caller, 'post', address, {
    query,
    async isApplied() {
      const latestPost = await WallService.instance().fetchPost(post.id ?? 0, caller);
      return latestPost && latestPost[flag] === value;
    },
  });
  if (outcome === 'done') post[flag] = value;
  return outcome;
}
