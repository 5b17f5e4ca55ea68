import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { productionConfig } from '../../consumer_app/app_config';
import { InviteFriendsBloc } from '../../consumer_app/blocs/invite_friends_bloc';
import { ContactToInvite } from '../../consumer_app/model/contact_to_invite';
import { SendInvites } from '../../consumer_app/pages/send_invites_page';
import { AuthService } from '../../consumer_app/services/auth_service';
import { pageRoute } from '../../consumer_app/shared/navigation/page_route';
import {
  ProviderContainer,
  ProviderScope,
  override,
} from '../../consumer_app/shared/provider_container';
import { startServices } from '../../consumer_app/start_services';
import { appConfigProvider } from '../../consumer_app/top_level_providers';
import { ContactListTile } from '../../consumer_app/widgets/invite_friends/contact_list_tile';
import { AppNavigation } from '../../consumer_app/widgets/navigation/app_navigation';

// Opens the page for inviting contacts. In the URL, `contacts` sets how many contacts there are. `bare` opens a plain
// list of the same rows instead, for comparison.
const query = new URLSearchParams(location.search);
const searchText = query.get('searched') ?? '';
const alwaysMatching = 30;

/**
 * Letters typed into the search field filter out more and more of these contacts. The first 30 always match, so the
 * visible rows stay the same.
 */
const contacts = Array.from({ length: Number(query.get('contacts')) }, (_, index) => {
  const length = index < alwaysMatching ? searchText.length : index % searchText.length;
  return new ContactToInvite(index, {
    name: `${searchText.slice(0, length)} ${index}`,
    phones: [`07700 ${900_000 + index}`],
    emails: [`${index}@post.test`],
  });
});

const container = new ProviderContainer([override(appConfigProvider, () => productionConfig)]);
startServices(container);
const bloc = new InviteFriendsBloc();
bloc.state.publish(bloc.showContacts(contacts));

const BareList = () => (
  <FlashList
    data={contacts}
    renderItem={({ item }) => <ContactListTile contact={item} message="" />}
    drawDistance={innerHeight / 2}
    contentContainerStyle={{ paddingHorizontal: 24 }}
  />
);

const Invites = () => <SendInvites bloc={bloc} message="" />;

const first = pageRoute('contacts', async () => (query.has('bare') ? BareList : Invites));

registerRootComponent(() => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // Render the page only once the back end's URL is known: the invitation link on the page depends on it.
    void AuthService.instance()
      .getApiHostUrl()
      .then(() => setIsReady(true));
  }, []);
  return (
    <ProviderScope container={container}>
      <SafeAreaProvider>{isReady && <AppNavigation first={first} />}</SafeAreaProvider>
    </ProviderScope>
  );
});
