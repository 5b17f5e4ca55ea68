import { pageRoute } from '../shared/navigation/page_route';

export const groupRoutes = {
  group: pageRoute(
    'group',
    async () => (await import('../pages/group_detail_page')).GroupDetailPage,
  ),
  groups: pageRoute('groups', async () => (await import('../pages/groups_page')).GroupsPage),
  myGroups: pageRoute(
    'my_groups',
    async () => (await import('../pages/my_groups_page')).MyGroupsPage,
  ),
};
