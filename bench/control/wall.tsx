import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { productionConfig } from '../../consumer_app/app_config';
import { WallPostEventFetch } from '../../consumer_app/blocs/events/bloc_wall_post_event';
import { WallPostBloc } from '../../consumer_app/blocs/wall_post_bloc';
import { WallPostType } from '../../consumer_app/model/wall_posts/wall_post_type';
import { AuthService } from '../../consumer_app/services/auth_service';
import { pageRoute } from '../../consumer_app/shared/navigation/page_route';
import { waitForState } from '../../consumer_app/shared/wait_for_state';
import {
  ProviderContainer,
  ProviderScope,
  override,
} from '../../consumer_app/shared/provider_container';
import { startServices } from '../../consumer_app/start_services';
import { appConfigProvider } from '../../consumer_app/top_level_providers';
import { AppNavigation } from '../../consumer_app/widgets/navigation/app_navigation';
import { CommunityTab } from '../../consumer_app/widgets/profile/community/community_tab';
import { WallPostWidget } from '../../consumer_app/widgets/wall_posts/wall_post_widget';
import { demoCustomer } from '../../local_backend/shop/seed/customers';

// Opens the customer's wall as in the app. `bare` in the URL opens a plain list of the same posts.
const isBare = new URLSearchParams(location.search).has('bare');

const { email, password } = demoCustomer;
const bloc = new WallPostBloc();

async function signIn(): Promise<void> {
  const session = AuthService.instance();
  await session.getApiHostUrl();
  await session.login(password, undefined, undefined, { customerEmail: email });
}

async function loadAll(): Promise<void> {
  const { urlString = '' } = AuthService.instance();
  const { posts } = bloc.wall;
  while (posts.hasMore) {
    const loaded = waitForState(bloc, () => !posts.isLoading);
    const lastPost = posts.items?.at(-1);
    const wall = { wallPostType: WallPostType.customer, urlString };
    bloc.emitEvent(new WallPostEventFetch({ ...wall, lastPost }));
    await loaded;
  }
}

const BareList = () => (
  <FlashList
    data={bloc.wall.posts.items}
    renderItem={({ item }) => <WallPostWidget post={item} bloc={bloc} showWherePosted />}
    drawDistance={innerHeight / 2}
    contentContainerStyle={{ paddingHorizontal: 24 }}
  />
);

const first = pageRoute('wall', async () => (isBare ? BareList : CommunityTab));
const container = new ProviderContainer([override(appConfigProvider, () => productionConfig)]);
startServices(container);

registerRootComponent(() => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void signIn()
      .then(() => (isBare ? loadAll() : undefined))
      .then(() => setIsReady(true));
  }, []);
  return (
    <ProviderScope container={container}>
      <SafeAreaProvider>{isReady && <AppNavigation first={first} />}</SafeAreaProvider>
    </ProviderScope>
  );
});
