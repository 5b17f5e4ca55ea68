import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GroupEventFetchList,
  GroupEventFetchSortOptions,
  GroupEventSetSortOption,
} from '../blocs/events/bloc_group_event';
import { GroupBloc } from '../blocs/group_bloc';
import { searchBlocProvider } from '../blocs/search_bloc';
import type { Group } from '../model/groups/group';
import type { GroupSort } from '../model/groups/group_sort';
import { strings } from '../services/string_service';
import { brandBlue } from '../shared/app_colors';
import { useBlocEffect, useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import type { Closable } from '../shared/navigation/page_route';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { useProvider } from '../shared/provider_container';
import { groupTexts as texts } from '../strings/uk/group_texts';
import { chooseSortOrder } from '../widgets/sheet/choose_sort_order';
import { GroupCard } from '../widgets/groups/group_card';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonSize, ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { ListPage } from '../widgets/ui_library/page/list_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { AutoSizeText } from '../widgets/ui_library/text/auto_size_text';

/** Lists all groups, which the customer can sort. */
export function GroupsPage({ close }: Closable) {
  usePageAnalytics({ pageName: 'browse_groups' });
  const bloc = useOwnedBloc(
    () => new GroupBloc(),
    () => new GroupEventFetchList(),
  );
  const { version } = useBlocState(bloc);
  const { value: sortOptions = [] } = bloc.sortOptions;
  useEffect(() => bloc.emitEvent(new GroupEventFetchSortOptions()), [bloc]);
  useBlocEffect(useProvider(searchBlocProvider), ({ shouldPop }) => shouldPop && close(), {
    replay: false,
  });
  return (
    <ListPage
      title={texts.all}
      actions={sortOptions.length > 0 && <SortButton bloc={bloc} orders={sortOptions} />}
      list={bloc.groups}
      version={version}
      onLoad={() => bloc.emitEvent(new GroupEventFetchList())}
      renderItem={renderGroup}
      keyOf={({ urlString }, index) => `${index} ${urlString}`}
      skeleton={<FetchingIndicator />}
    />
  );
}

const renderGroup = (group: Group) => <GroupCard group={group} path="groups_page" />;

const SortButton = ({ bloc, orders }: { bloc: GroupBloc; orders: readonly GroupSort[] }) => (
  // Align the button with the cards below the bar.
  <View style={[styles.sort, { marginRight: useHorizontalPagePadding() - 8 }]}>
    <CustomButton
      type={ButtonType.secondary}
      size={ButtonSize.smallest}
      color={brandBlue}
      borderThickness={1.25}
      applied={bloc.selectedSortOption !== undefined}
      eventName="tap_sort_groups"
      style={styles.label}
      onPressed={() =>
        chooseSortOrder({
          orders,
          selected: bloc.selectedSortOption,
          onSelected: (order) => bloc.emitEvent(new GroupEventSetSortOption(order)),
        })
      }
    >
      <AutoSizeText style={{ fontSize: 15 }}>{strings.shared.sort}</AutoSizeText>
    </CustomButton>
  </View>
);

const styles = StyleSheet.create({ sort: { minWidth: 60 }, label: { paddingHorizontal: 8 } });
