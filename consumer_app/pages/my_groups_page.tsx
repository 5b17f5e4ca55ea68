import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { joinedGroupsProvider } from '../blocs/groups/joined_groups';
import { MyGroupsBloc, MyGroupsEventFetch } from '../blocs/my_groups_bloc';
import type { Group } from '../model/groups/group';
import { groupRoutes } from '../routes/group_routes';
import { strings } from '../services/string_service';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { groupTexts as texts } from '../strings/uk/group_texts';
import { GroupCard } from '../widgets/groups/group_card';
import { useNavigator, useRouteObserver } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Lists the groups that the customer has joined, and links to all groups. */
export function MyGroupsPage() {
  usePageAnalytics({ pageName: 'my_groups' });
  const bloc = useOwnedBloc(
    () => new MyGroupsBloc(),
    () => new MyGroupsEventFetch(),
  );
  useBlocState(bloc);
  const load = () => bloc.emitEvent(new MyGroupsEventFetch());
  useRouteObserver({ didPopNext: load });

  const joinedGroups = useProvider(joinedGroupsProvider);
  const { version } = useBlocState(joinedGroups);
  const isJoined = ({ urlString }: Group) =>
    urlString === undefined || joinedGroups.toggleFor(urlString).shown;
  const { hasFailed, value: loadedGroups } = bloc.groups;
  // Hide a group as soon as the customer leaves it, before the list has reloaded.
  const groups = useMemo(() => loadedGroups?.filter(isJoined), [loadedGroups, version]); // oxlint-disable-line react/exhaustive-deps
  // Reload the list if it lacks a joined group: the list may have loaded before the customer joined.
  useBlocEffect(
    joinedGroups,
    (urlString) => {
      const { isSaving, shown } = joinedGroups.toggleFor(urlString);
      const isKnown = bloc.groups.value?.some((group) => group.urlString === urlString) ?? true;
      if (shown && !isSaving && !isKnown) load();
    },
    { replay: false },
  );
  return (
    <ListPage
      title={texts.mine}
      list={{ items: groups, hasMore: false, hasFailed: !groups && hasFailed }}
      onLoad={load}
      renderItem={renderGroup}
      keyOf={({ urlString }, index) => urlString ?? String(index)}
      version={version}
      skeleton={<FetchingIndicator />}
      errorMessage={strings.shared.networkError}
      emptyView={<AppText style={styles.none}>{texts.none}</AppText>}
      listFooter={groups && <BrowseGroups />}
    />
  );
}

const renderGroup = (group: Group) => (
  <GroupCard group={group} path="my_groups_page" showJoinButton={false} />
);

function BrowseGroups() {
  const navigator = useNavigator();
  return (
    <CustomButton
      type={ButtonType.secondary}
      eventName="tap_browse_groups"
      onPressed={() => navigator.replacePage(groupRoutes.myGroups, groupRoutes.groups, {})}
    >
      {strings.shared.browseGroups}
    </CustomButton>
  );
}

const styles = StyleSheet.create({ none: { textAlign: 'center', paddingBottom: 16 } });
