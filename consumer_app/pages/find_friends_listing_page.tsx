import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import type { ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  FindFriendsEventFetch,
  FindFriendsEventInvite,
} from '../blocs/events/bloc_find_friends_event';
import { FindFriendsBloc } from '../blocs/find_friends_bloc';
import { FriendsBloc } from '../blocs/friends_bloc';
import { Buddy } from '../model/buddy';
import type { Friend } from '../model/friend';
import type { FoundFriends } from '../services/find_friends_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { findFriendsTexts as texts } from '../strings/uk/friends_texts';
import { ContactAccess } from '../widgets/friends/contact_access';
import { FriendsTile } from '../widgets/friends/friends_tile';
import { InviteTile } from '../widgets/friends/invite_tile';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { useRowRemovalGuard } from '../widgets/navigation/double_tap_guard';
import { moveFocus } from '../widgets/sheet/move_focus';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** A row of the list: a heading, a contact who is a customer of the shop, or a contact who isn't. */
type Row = string | Buddy | Friend;

const section = (title: string, people: readonly Row[]): readonly Row[] =>
  people.length > 0 ? [title, ...people] : [];

const rowsOf = ({ buddies, friends }: FoundFriends): readonly Row[] => [
  ...section(texts.members, buddies),
  ...section(texts.others, friends),
];

const keyOf = (row: Row) =>
  typeof row === 'string' ? row : row instanceof Buddy ? `${row.urlString}` : row.email;

const typeOf = (row: Row) =>
  typeof row === 'string' ? 'title' : row instanceof Buddy ? 'buddy' : 'friend';

/** Lists the contacts on the device: other customers to follow, and people to invite. */
export function FindFriendsListingPage() {
  usePageAnalytics({ pageName: 'find_friends_listing' });
  const bloc = useOwnedBloc(
    () => new FindFriendsBloc(),
    () => new FindFriendsEventFetch(),
  );
  const friendsBloc = useOwnedBloc(() => new FriendsBloc());
  const { state, version } = useBlocState(bloc);
  useBlocEffect(
    bloc,
    ({ inviteSent }) => {
      if (inviteSent) showSnackBar(texts.sent, { replacesCurrent: true });
    },
    { replay: false },
  );
  const load = () => bloc.emitEvent(new FindFriendsEventFetch());
  const { found, hasNetworkFailure = false, hasPermission = true } = state ?? {};
  const rows = useMemo(() => (found ? rowsOf(found) : undefined), [found]);
  useRowRemovalGuard(rows, keyOf);
  const { focusReplacement, storeOffset, listRef } = useStoredScrollOffset(rows);

  const renderRow = useCallback(
    (row: Row, index: number) => {
      if (typeof row === 'string') {
        return (
          <AppText role="headlineMedium" isHeading style={styles.title}>
            {row}
          </AppText>
        );
      }
      if (row instanceof Buddy) return <FriendsTile buddy={row} bloc={friendsBloc} />;
      const invite = (email: string) => {
        storeOffset(index);
        bloc.emitEvent(new FindFriendsEventInvite(email));
      };
      return (
        <InviteTile friend={row} index={index} onMounted={focusReplacement} onInvite={invite} />
      );
    },
    [bloc, friendsBloc, focusReplacement, storeOffset],
  );
  return (
    <ListPage
      title={texts.title}
      listRef={listRef}
      list={{ items: hasPermission ? rows : [], hasMore: false, hasFailed: hasNetworkFailure }}
      version={version}
      onLoad={load}
      renderItem={renderRow}
      keyOf={keyOf}
      typeOf={typeOf}
      skeleton={
        <View style={styles.loading}>
          <FetchingIndicator />
        </View>
      }
      emptyView={
        hasPermission ? (
          <AppText style={styles.nobody}>{texts.nobody}</AppText>
        ) : (
          <ContactAccess onAllowed={load} />
        )
      }
    />
  );
}

/** Restores the scroll position after an invitation, because all contacts are reloaded then. */
function useStoredScrollOffset(rows: readonly Row[] | undefined) {
  const listRef = useRef<FlashListRef<unknown>>(null);
  const offset = useRef(0);
  const invitedIndex = useRef<number>(undefined);
  useEffect(() => {
    if (!rows || offset.current === 0) return;
    listRef.current?.scrollToOffset({ offset: offset.current, animated: false });
    offset.current = 0;
  }, [rows]);
  const storeOffset = useCallback((index: number) => {
    invitedIndex.current = index;
    offset.current = listRef.current?.getAbsoluteLastScrollOffset() ?? 0;
  }, []);
  /** Moves the screen reader's focus to the next contact after the invited one has disappeared from the list. */
  const focusReplacement = useCallback((index: number, row: ComponentRef<typeof View> | null) => {
    if (invitedIndex.current !== index) return;
    invitedIndex.current = undefined;
    moveFocus(row);
  }, []);
  return { focusReplacement, storeOffset, listRef };
}

const styles = StyleSheet.create({
  title: { paddingTop: 24, paddingBottom: 8, paddingRight: 16 },
  loading: { paddingVertical: 48 },
  nobody: { paddingVertical: 24, textAlign: 'center' },
});
