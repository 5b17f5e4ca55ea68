import { isSameText, customerTextToHtml } from '../../model/html_text';
import type { WallPost } from '../../model/wall_posts/wall_post';
import { changeAtBackEnd } from '../../services/http/changes';
import type { ChangeOutcome } from '../../services/http/changes';
import { WallService } from '../../services/wall_service';
import { path } from '../../shared/url';
import type { Caller } from '../bloc_event_state_base';

export const reportPost = ({ id }: WallPost, caller: Caller): Promise<ChangeOutcome> =>
  changeAtBackEnd(caller, 'post', path`wall/wall_post_report_spam`, { query: { wallPostId: id } });

export async function editPost(
  post: WallPost,
  editedComment: string,
  caller: Caller,
): Promise<ChangeOutcome> {
  const { id = 0 } = post;
  const outcome = await changeAtBackEnd(caller, 'put', path`wall/edit_wall_post`, {
    query: { wallPostId: id, editedComment },
    logRequestParams: false,
    async isApplied() {
      const latestPost = await WallService.instance().fetchPost(id, caller);
      return latestPost && isSameText(latestPost.comment, editedComment);
    },
  });
  if (outcome === 'done') post.comment = customerTextToHtml(editedComment);
  return outcome;
}

/** Deletes a post. Also returns `done` if the post was already deleted, for example on the website. */
export const deletePost = (
  post: WallPost,
  parent: WallPost | undefined,
  caller: Caller,
): Promise<ChangeOutcome> =>
  changeAtBackEnd(caller, 'delete', path`wall/remove_wall_post`, {
    query: { wallPostId: post.id },
    isApplied: () => isDeleted(post, parent, caller),
    refusesDuplicates: true,
  });

async function isDeleted(post: WallPost, parent: WallPost | undefined, caller: Caller) {
  const thread = await WallService.instance().findThread((parent ?? post).id ?? 0, caller);
  if (!thread) return undefined;
  if (thread === 'gone') return true;
  return parent !== undefined && !thread.threadPosts?.some(({ id }) => id === post.id);
}
