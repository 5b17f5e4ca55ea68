import { pageRoute } from '../shared/navigation/page_route';

export const peopleRoutes = {
  publicProfile: pageRoute(
    'public_profile',
    async () => (await import('../pages/public_profile_page')).PublicProfilePage,
  ),
};
