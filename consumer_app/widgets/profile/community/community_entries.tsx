import { View } from 'react-native';
import { friendsRoutes } from '../../../routes/friends_routes';
import { groupRoutes } from '../../../routes/group_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { communityTexts as texts } from '../../../strings/uk/community_texts';
import { EntryTiles } from '../../ui_library/rows/entry_tiles';
import type { Entry } from '../../ui_library/rows/entry_tiles';

const entries: readonly Entry[] = [
  {
    title: texts.groups,
    image: 'images/profile/groups.png',
    eventName: 'view_my_groups_page',
    open: () => void rootNavigator.push(groupRoutes.myGroups, {}),
  },
  {
    title: texts.friends,
    image: 'images/profile/friends.png',
    eventName: 'view_my_friends_page',
    open: () => void rootNavigator.push(friendsRoutes.myFriends, {}),
  },
];

/** Buttons that open the customer's groups and friends. */
export const CommunityEntries = () => (
  <View style={{ paddingTop: 16 }}>
    <EntryTiles entries={entries} />
  </View>
);
