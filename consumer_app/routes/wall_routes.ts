import { pageRoute } from '../shared/navigation/page_route';

export const wallRoutes = {
  wall: pageRoute('wall_post', async () => (await import('../pages/wall_post_page')).WallPostPage),
  /** The page of one post with its replies. */
  replies: pageRoute('replies', async () => (await import('../pages/replies_page')).RepliesPage),
  newPost: pageRoute(
    'post_comment',
    async () => (await import('../pages/new_post_page')).NewPostPage,
  ),
  editPost: pageRoute(
    'edit_comment',
    async () => (await import('../pages/edit_post_page')).EditPostPage,
  ),
  photos: pageRoute('photos', async () => (await import('../pages/photos_page')).PhotosPage),
};
