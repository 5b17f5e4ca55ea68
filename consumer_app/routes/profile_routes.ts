import { pageRoute } from '../shared/navigation/page_route';

export const profileRoutes = {
  /** What the tab shows once it has been opened. */
  content: pageRoute(
    'profile_content',
    async () => (await import('../widgets/profile/profile_view')).ProfileView,
  ),
};
