import { GroupEventFetch } from '../blocs/events/bloc_group_event';
import { GroupBloc } from '../blocs/group_bloc';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { productPageTexts } from '../strings/uk/product_page_texts';
import { StaticComponent } from '../widgets/detail_page/static_component';
import { GroupDetailBreakdown } from '../widgets/groups/group_detail_breakdown';
import { GroupDetailHeader } from '../widgets/groups/group_detail_header';
import { GroupWall } from '../widgets/groups/group_wall';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ShimmerComment } from '../widgets/shimmer/shimmer_reviews';
import { DetailPage } from './templates/detail_page';
import { detailPageWithoutItem } from './templates/detail_page_without_item';

const headerHeight = 200;

/** Shows a group's description, its members and its wall. */
export function GroupDetailPage({ urlString }: { urlString: string }) {
  usePageAnalytics({
    pageName: 'group_detail',
    pageUrl: urlString,
    viewEvent: 'load_group_detail_page',
    viewProperties: () => ({ group_url: urlString }),
  });
  const load = () => new GroupEventFetch(urlString);
  const bloc = useOwnedBloc(() => new GroupBloc(), load);
  useBlocState(bloc);

  const { value: group } = bloc.group;
  if (!group) {
    return detailPageWithoutItem(bloc.group, {
      message: productPageTexts.couldNotBeRetrieved,
      onRetry: () => bloc.emitEvent(load()),
      skeleton: <ShimmerComment />,
      headerHeight,
    });
  }
  return (
    <DetailPage
      title={group.formattedName}
      header={<GroupDetailHeader group={group} />}
      headerHeight={headerHeight}
      pageItems={[
        <StaticComponent key="breakdown">
          <GroupDetailBreakdown group={group} />
        </StaticComponent>,
        <StaticComponent key="wall">
          <GroupWall group={group} />
        </StaticComponent>,
      ]}
    />
  );
}
