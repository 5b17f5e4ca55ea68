import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventState } from '../blocs/event_state';
import { PublicProfileEventFetch } from '../blocs/events/bloc_public_profile_event';
import { WineProfileEventFetchCustomer } from '../blocs/events/bloc_wine_profile_event';
import { waitForFollowRequests } from '../blocs/people/followed_friends';
import { PublicProfileBloc } from '../blocs/public_profile_bloc';
import { PostCache } from '../blocs/wall/post_cache';
import { WineProfileBloc } from '../blocs/wine_profile_bloc';
import type { PublicProfile } from '../model/public_profile';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { publicProfileTexts as texts } from '../strings/uk/people_texts';
import { fill } from '../shared/fill';
import { definedItems } from '../shared/defined_items';
import { customerProvider } from '../top_level_providers';
import { ExpandedReviews } from '../widgets/comment/expanded_reviews';
import { DetailDivider, StaticComponent } from '../widgets/detail_page/static_component';
import { FailedPage } from '../widgets/navigation/failed_page';
import { useRouteObserver } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { FavouriteWines } from '../widgets/people/favourite_wines';
import { FollowUserButton } from '../widgets/people/follow_user_button';
import {
  PublicProfileHeader,
  useProfileHeaderHeight,
} from '../widgets/people/public_profile_header';
import { PublicProfileMenuButton } from '../widgets/people/public_profile_menu';
import { PublicProfileWheel } from '../widgets/people/public_profile_wheel';
import { ShimmerProfile } from '../widgets/shimmer/shimmer_profile';
import { AppText } from '../widgets/ui_library/text/app_text';
import { DetailPage } from './templates/detail_page';

/** Shows a customer's public profile, with their taste, favourite wines and wall. */
export function PublicProfilePage({ urlString }: { urlString: string }) {
  usePageAnalytics({ pageName: 'public_profile', sharesTimer: true });
  const load = () => new PublicProfileEventFetch(urlString);
  const bloc = useOwnedBloc(() => new PublicProfileBloc(), load);
  useBlocState(bloc);
  // The taste wheel is visible without scrolling, so load it in parallel with the rest of the profile.
  const tasteBloc = useOwnedBloc(
    () => new WineProfileBloc(),
    () => new WineProfileEventFetchCustomer(urlString),
  );
  const headerHeight = useProfileHeaderHeight();

  const { hasFailed, value: loadedProfile } = bloc.publicProfile;
  const profile = loadedProfile === 'private' ? undefined : loadedProfile;
  // Use the `urlString` from the response: a link can spell it differently, such as in capitals.
  const profileUrl = profile?.urlString ?? urlString;
  const isMe = useProvider(customerProvider)?.urlString === profileUrl;
  const reloadCounts = () => bloc.emitEvent(new PublicProfileEventFetch(urlString, true));
  useRouteObserver({
    didPopNext() {
      // On the customer's own profile, update the number of people they follow: it may have changed on a page opened
      // from here.
      if (isMe) void waitForFollowRequests().then(reloadCounts);
    },
  });
  // Reload the number of posts after one of them was deleted. Do this on every profile: customers can also delete what
  // others have written on their wall.
  useBlocEffect(
    PostCache.instance(),
    ({ post, kind }) => {
      if (kind === 'deleted' && (isMe || post.posterUrl === profileUrl)) reloadCounts();
    },
    { replay: false },
  );
  const retry = () => {
    bloc.emitEvent(load());
    const hasNoTaste = tasteBloc.currentState?.fetchCustomer === EventState.failure;
    if (hasNoTaste) tasteBloc.emitEvent(new WineProfileEventFetchCustomer(urlString));
  };
  if (loadedProfile === 'private') return <FailedPage message={texts.isPrivate} />;
  if (!profile && hasFailed) {
    return <FailedPage message={texts.failed} onRetry={retry} />;
  }
  return (
    <DetailPage
      title={profile?.shownName}
      header={<PublicProfileHeader profile={profile} isMe={isMe} />}
      headerHeight={headerHeight}
      // The menu can only report a customer, so hide it when customers see their own profile.
      actions={profile && !isMe && <PublicProfileMenuButton urlString={profileUrl} bloc={bloc} />}
      lazyRendering={{ initialCount: 2, screensAhead: 1.25 }}
      pageItems={
        profile
          ? sectionsOf(profile, tasteBloc, isMe ? undefined : bloc)
          : [
              <StaticComponent key="loading">
                <View style={styles.first}>
                  <ShimmerProfile />
                </View>
              </StaticComponent>,
            ]
      }
    />
  );
}

/** Returns the sections of the profile. Without `bloc`, there is no follow button, as on the customer's own profile. */
function sectionsOf(
  profile: PublicProfile,
  tasteBloc: WineProfileBloc,
  bloc: PublicProfileBloc | undefined,
): ReactElement[] {
  const { favouriteWines, firstName: user, shownName, urlString = '' } = profile;
  return [
    <View key="follow" style={styles.first}>
      {bloc && (
        <>
          <StaticComponent>
            <FollowUserButton profile={profile} bloc={bloc} path="public_profile_page" />
          </StaticComponent>
          <DetailDivider />
        </>
      )}
    </View>,
    <PublicProfileWheel key="wheel" bloc={tasteBloc} title={fill(texts.wheelOf, { user })} />,
    <View key="wines" style={styles.wines}>
      <StaticComponent>
        <AppText role="headlineMedium" isHeading>
          {fill(texts.winesOf, { user })}
        </AppText>
      </StaticComponent>
      <View>
        <FavouriteWines wines={definedItems(favouriteWines)} />
        <DetailDivider />
      </View>
    </View>,
    <StaticComponent key="wall">
      <AppText role="headlineMedium" isHeading>
        {fill(texts.wallOf, { user })}
      </AppText>
      <ExpandedReviews urlString={urlString} name={shownName} />
    </StaticComponent>,
  ];
}

const styles = StyleSheet.create({ first: { paddingTop: 16 }, wines: { gap: 16 } });
