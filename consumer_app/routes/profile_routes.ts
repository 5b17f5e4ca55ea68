import { pageRoute } from '../shared/navigation/page_route';

export const profileRoutes = {
  /** The content of the profile tab, loaded when the tab is first opened. */
  content: pageRoute(
    'profile_content',
    async () => (await import('../widgets/profile/profile_view')).ProfileView,
  ),
};
