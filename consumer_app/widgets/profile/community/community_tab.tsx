import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { WallPostEventFetch } from '../../../blocs/events/bloc_wall_post_event';
import { wallOrderProvider } from '../../../blocs/wall/wall_order';
import { WallPostBloc } from '../../../blocs/wall_post_bloc';
import type { WallPost } from '../../../model/wall_posts/wall_post';
import { WallPostType } from '../../../model/wall_posts/wall_post_type';
import { useBlocState, useOwnedBloc } from '../../../shared/bloc_hooks';
import { waitForState } from '../../../shared/wait_for_state';
import { useHorizontalPagePadding } from '../../../shared/use_horizontal_page_padding';
import { useProvider } from '../../../shared/provider_container';
import { wallListTexts as texts } from '../../../strings/uk/community_texts';
import { customerProvider } from '../../../top_level_providers';
import { ShimmerReviews } from '../../shimmer/shimmer_reviews';
import { CustomRefreshIndicator } from '../../ui_library/page/custom_refresh_indicator';
import { ErrorText } from '../../ui_library/messages/error_text';
import { LoadableList } from '../../ui_library/page/loadable_list';
import { PageScrollView } from '../../ui_library/page/page_scroll';
import { WallPostEventListener } from '../../wall_posts/wall_post_event_listener';
import { WallPostWidget } from '../../wall_posts/wall_post_widget';
import type { TabScroll } from '../tab_scroll';
import { CommunityEntries } from './community_entries';
import { CommunityHeader } from './community_header';

/** The customer's own wall, below buttons for their groups and friends. */
export function CommunityTab(scroll: TabScroll) {
  const urlString = useProvider(customerProvider)?.urlString;
  const paddingHorizontal = useHorizontalPagePadding();
  if (urlString) return <OwnWall urlString={urlString} {...scroll} />;
  // Without a `urlString`, the customer has no wall. Show only the buttons for groups and friends.
  return (
    <PageScrollView contentContainerStyle={{ paddingHorizontal, paddingTop: scroll.topPadding }}>
      <CommunityEntries />
    </PageScrollView>
  );
}

function OwnWall({ urlString, topPadding = 0, onScroll }: TabScroll & { urlString: string }) {
  const wall = { wallPostType: WallPostType.customer, urlString };
  const bloc = useOwnedBloc(
    () => new WallPostBloc(),
    () => new WallPostEventFetch(wall),
  );
  const { version } = useBlocState(bloc);
  const paddingHorizontal = useHorizontalPagePadding();
  const { posts } = bloc.wall;
  const fetch = (page: Partial<WallPostEventFetch['page']>) =>
    bloc.emitEvent(new WallPostEventFetch({ ...wall, ...page }));
  // Reload the wall after the customer has changed the order of posts, or their own name, in the settings. This tab
  // stays mounted while the settings are open.
  useEachChange(useProvider(wallOrderProvider), (orderBy) => fetch({ restart: true, orderBy }));
  useEachChange(useProvider(customerProvider)?.fullName, () => fetch({ restart: true }));
  const refresh = () => {
    const reloaded = waitForState(bloc, () => !posts.isLoading);
    fetch({ restart: true });
    return reloaded;
  };
  const renderPost = useCallback(
    (post: WallPost) => <WallPostWidget post={post} bloc={bloc} showWherePosted isOnOwnWall />,
    [bloc],
  );
  return (
    <WallPostEventListener bloc={bloc} onReload={() => fetch({ restart: true })}>
      <CustomRefreshIndicator displacement={topPadding + 40} onRefresh={refresh}>
        <LoadableList
          onScroll={onScroll}
          list={posts}
          version={version}
          onLoad={() => fetch({ lastPost: posts.items?.at(-1) })}
          renderItem={renderPost}
          keyOf={({ id }, index) => String(id ?? `post ${index}`)}
          renderScrollComponent={PageScrollView}
          header={<CommunityHeader bloc={bloc} wall={wall} />}
          skeleton={<ShimmerReviews count={10} />}
          errorMessage={texts.failed}
          emptyView={<ErrorText message={texts.nothing} onTap={() => fetch({ restart: true })} />}
          contentContainerStyle={{ paddingHorizontal, paddingTop: topPadding, paddingBottom: 16 }}
        />
      </CustomRefreshIndicator>
    </WallPostEventListener>
  );
}

function useEachChange<T>(value: T | undefined, onChange: (value: T) => void): void {
  const previous = useRef(value);
  const notifyChange = useEffectEvent(onChange);
  useEffect(() => {
    if (value === undefined || value === previous.current) return;
    previous.current = value;
    notifyChange(value);
  }, [value]);
}
