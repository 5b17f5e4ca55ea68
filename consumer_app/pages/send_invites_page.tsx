import { useCallback, useMemo, useState } from 'react';
import { Keyboard, View } from 'react-native';
import {
  InviteFriendsEventActivateInviteUrl,
  InviteFriendsEventGetFriends,
  InviteFriendsEventSearchFriends,
} from '../blocs/events/bloc_invite_friends_event';
import { InviteFriendsBloc } from '../blocs/invite_friends_bloc';
import type { ContactToInvite } from '../model/contact_to_invite';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { inviteTexts as texts } from '../strings/uk/friends_texts';
import { ContactAccess } from '../widgets/friends/contact_access';
import { ContactListTile } from '../widgets/invite_friends/contact_list_tile';
import { SendInvitesFooter } from '../widgets/invite_friends/send_invites_footer';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { PageSearchBar } from '../widgets/search/page_search_bar';
import { ShimmerContacts } from '../widgets/shimmer/shimmer_contacts';
import { useHasKeyboard } from '../widgets/ui_library/page/follow_keyboard';
import { KeyboardAvoidingPage } from '../widgets/ui_library/page/keyboard_avoiding_page';
import { Announcement } from '../widgets/ui_library/messages/announcement';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { AppText } from '../widgets/ui_library/text/app_text';

function openBloc(): InviteFriendsBloc {
  const bloc = new InviteFriendsBloc();
  bloc.emitEvent(new InviteFriendsEventActivateInviteUrl());
  return bloc;
}

/** Sends the customer's invitation link to contacts by SMS, or shares it in another app. */
export function SendInvitesPage({ message }: { message: string }) {
  usePageAnalytics({ pageName: 'send_invites' });
  const bloc = useOwnedBloc(openBloc, () => new InviteFriendsEventGetFriends());
  return <SendInvites bloc={bloc} message={message} />;
}

/** The content of `SendInvitesPage`. The bloc must have the contacts, or be loading them. */
export function SendInvites({ bloc, message }: { bloc: InviteFriendsBloc; message: string }) {
  const { state } = useBlocState(bloc);
  const [query, setQuery] = useState('');
  const hasKeyboard = useHasKeyboard();
  const { contacts, hasNetworkFailure, hasPermission, isFetching, loading } = state ?? {
    hasPermission: true,
    isFetching: true,
  };
  const isBusy = isFetching || loading;
  const couldNotRead = hasPermission && !contacts;
  const hasFailed = !isBusy && (hasNetworkFailure || couldNotRead);
  const items = hasPermission ? contacts : noContacts;
  const list = useMemo(
    () => ({ items: isBusy || hasFailed ? undefined : items, hasMore: false, hasFailed }),
    [hasFailed, isBusy, items],
  );
  const retry = () => {
    if (couldNotRead) bloc.emitEvent(new InviteFriendsEventGetFriends());
    if (hasNetworkFailure) bloc.emitEvent(new InviteFriendsEventActivateInviteUrl());
  };
  const search = (text: string) => {
    setQuery(text);
    bloc.emitEvent(new InviteFriendsEventSearchFriends(text));
  };
  const renderContact = useCallback(
    (contact: ContactToInvite) => <ContactListTile contact={contact} message={message} />,
    [message],
  );
  return (
    <KeyboardAvoidingPage>
      <Announcement text={query && items?.length === 0 ? texts.nobody : ''} />
      <ListPage
        title={texts.title}
        list={list}
        onLoad={retry}
        renderItem={renderContact}
        keyOf={keyOf}
        version={0}
        skeleton={<ShimmerContacts count={9} />}
        emptyView={
          hasPermission ? (
            <AppText style={{ textAlign: 'center' }}>{texts.nobody}</AppText>
          ) : (
            <ContactAccess onAllowed={() => bloc.emitEvent(new InviteFriendsEventGetFriends())} />
          )
        }
        keyboardShouldPersistTaps="handled"
        header={
          list.items && hasPermission ? (
            <View style={{ paddingTop: 8, paddingBottom: 16 }}>
              <PageSearchBar
                value={query}
                hintText={texts.search}
                onChanged={search}
                onSubmitted={() => Keyboard.dismiss()}
              />
            </View>
          ) : undefined
        }
        // Show the buttons to share the link even without access to the contacts. Hide them while the keyboard is open,
        // to leave space for the contacts found.
        footer={
          !isFetching &&
          !hasNetworkFailure &&
          !hasKeyboard && <SendInvitesFooter message={message} />
        }
      />
    </KeyboardAvoidingPage>
  );
}

const noContacts: readonly ContactToInvite[] = [];
const keyOf = ({ id }: ContactToInvite) => String(id);
