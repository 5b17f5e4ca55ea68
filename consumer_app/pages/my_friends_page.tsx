import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  FriendsEventFetch,
  FriendsEventFetchNextPage,
  FriendsEventFetchType,
  FriendsEventReturn,
} from '../blocs/events/bloc_friends_event';
import { FriendsBloc } from '../blocs/friends_bloc';
import type { Buddy } from '../model/buddy';
import { operatingSystem } from '../platform/operating_system';
import { friendsRoutes } from '../routes/friends_routes';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { friendsTexts as texts } from '../strings/uk/friends_texts';
import { MyFriendsFilter } from '../widgets/friends/friends_filter';
import { FriendsTile } from '../widgets/friends/friends_tile';
import { useNavigator, useRouteObserver } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useRowRemovalGuard } from '../widgets/navigation/double_tap_guard';
import { ShimmerContacts } from '../widgets/shimmer/shimmer_contacts';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { EntryTiles } from '../widgets/ui_library/rows/entry_tiles';
import type { Entry } from '../widgets/ui_library/rows/entry_tiles';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

const keyOf = ({ urlString }: Buddy, index: number) => urlString ?? String(index);

/** Lists the people or the winemakers that the customer follows, or the customer's followers. */
export function MyFriendsPage() {
  usePageAnalytics({ pageName: 'my_friends' });
  const bloc = useOwnedBloc(
    () => new FriendsBloc(),
    () => new FriendsEventFetch(FriendsEventFetchType.CustomersIFollow),
  );
  const { version } = useBlocState(bloc);
  useRowRemovalGuard(bloc.friends.items, keyOf);
  useRouteObserver({ didPopNext: () => bloc.emitEvent(new FriendsEventReturn()) });
  const renderFriend = useCallback(
    (buddy: Buddy) => (
      <View>
        <FriendsTile buddy={buddy} bloc={bloc} />
        <Separator spacingMultiplier={0} />
      </View>
    ),
    [bloc],
  );
  return (
    <ListPage
      title={texts.title}
      list={bloc.friends}
      version={version}
      onLoad={() => bloc.emitEvent(new FriendsEventFetchNextPage())}
      renderItem={renderFriend}
      keyOf={keyOf}
      skeleton={<ShimmerContacts />}
      emptyView={<AppText style={styles.nobody}>{texts.nobody[bloc.type ?? 0]}</AppText>}
      header={
        <View style={styles.header}>
          <Entries />
          <MyFriendsFilter bloc={bloc} />
          <Separator spacingMultiplier={0} />
        </View>
      }
    />
  );
}

function Entries() {
  const navigator = useNavigator();
  const [entries] = useState(() => {
    const invite: Entry = {
      title: texts.invite,
      image: 'images/invite_friends.png',
      eventName: 'view_invite_friends_page',
      open: () => void navigator.push(friendsRoutes.inviteFriends, {}),
    };
    const find: Entry = {
      title: texts.find,
      image: 'images/find_friends.png',
      eventName: 'view_find_friends_page',
      open: () => void navigator.push(friendsRoutes.findFriends, {}),
    };
    return operatingSystem.name === 'android' ? [invite] : [find, invite];
  });
  return <EntryTiles entries={entries} />;
}

const styles = StyleSheet.create({
  header: { paddingTop: 16, gap: 16 },
  nobody: { paddingVertical: 24, textAlign: 'center' },
});
