import { pageRoute } from '../shared/navigation/page_route';

export const friendsRoutes = {
  myFriends: pageRoute(
    'my_friends',
    async () => (await import('../pages/my_friends_page')).MyFriendsPage,
  ),
  findFriends: pageRoute(
    'find_friends',
    async () => (await import('../pages/find_friends_page')).FindFriendsPage,
  ),
  findFriendsListing: pageRoute(
    'find_friends_listing',
    async () => (await import('../pages/find_friends_listing_page')).FindFriendsListingPage,
  ),
  inviteFriends: pageRoute(
    'invite_friends',
    async () => (await import('../pages/invite_friends_page')).InviteFriendsPage,
  ),
  sendInvites: pageRoute(
    'send_invites',
    async () => (await import('../pages/send_invites_page')).SendInvitesPage,
  ),
};
