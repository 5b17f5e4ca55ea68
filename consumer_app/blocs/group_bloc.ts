import type { Group } from '../model/groups/group';
import type { GroupSort } from '../model/groups/group_sort';
import { GroupService } from '../services/group_service';
import { HeapService } from '../services/heap_service';
import { quietly } from '../services/http/back_end_call';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  GroupEventFetch,
  GroupEventFetchList,
  GroupEventFetchSortOptions,
  GroupEventSetSortOption,
  GroupEventToggleSubscribeStatus,
} from './events/bloc_group_event';
import type { GroupEvent } from './events/bloc_group_event';
import { JoinedGroups } from './groups/joined_groups';
import { Answers } from './pieces/answers';
import { PagedList } from './pieces/paged_list';
import { GroupState } from './states/bloc_group_state';

/** One group, or all of them in an order of choice. Whether the customer belongs to them stands in `JoinedGroups`. */
export class GroupBloc extends BlocEventStateBase<GroupEvent, GroupState> {
  protected override readonly outlivesPage = (event: GroupEvent) =>
    event instanceof GroupEventToggleSubscribeStatus;
  /** Stays until a newer one is there. */
  group: Group | undefined;
  readonly groups = new PagedList<Group>(1, ({ urlString }) => urlString);
  /** None until the back end has named some, which the groups don't wait for. */
  sortOptions: readonly GroupSort[] = [];
  selectedSortOption: GroupSort | undefined;
  private haveOrdersFailed = false;
  private readonly loads = new Answers();
  private readonly joined = JoinedGroups.instance();

  protected async *eventHandler(event: GroupEvent): AsyncGenerator<GroupState> {
    if (event instanceof GroupEventFetch) yield* this.fetch(event);
    else if (event instanceof GroupEventFetchList) yield* this.fetchList(event);
    else if (event instanceof GroupEventFetchSortOptions) {
      const caller = { event, bloc: this };
      this.haveOrdersFailed = false;
      const found = await GroupService.instance().fetchOrders(caller, quietly);
      this.haveOrdersFailed = !found;
      this.sortOptions = found ?? this.sortOptions;
      yield this.listState();
    } else if (event instanceof GroupEventSetSortOption) {
      this.selectedSortOption = event.sortOption;
      this.groups.startOver({ keepsItems: false });
      // An event of its own: "Retry" must not bring back an order that the customer has changed since.
      this.emitEvent(new GroupEventFetchList());
    } else yield* this.toggle(event);
  }

  protected override failureState(): GroupState {
    return new GroupState({ hasNetworkFailure: true });
  }

  private async *fetch(event: GroupEventFetch) {
    const load = this.loads.begin();
    const caller = { event, bloc: this };
    const loading = JoinedGroups.instance().read(
      () => GroupService.instance().fetchGroup(event.urlString, caller),
      (group) => [group],
    );
    yield new GroupState({ isFetching: true });
    const group = await loading;
    if (!group) {
      if (load.isLatest()) yield this.failureState();
      return;
    }
    if (!load.keep()) return;
    HeapService.instance().track('load_group', {
      properties: () => ({ group: group.name, group_url: group.urlString }),
    });
    this.group = group;
    yield new GroupState();
  }

  private async *fetchList(event: GroupEventFetchList) {
    const { groups, selectedSortOption } = this;
    const { start } = groups;
    const caller = { event, bloc: this };
    // Without a connection both have failed.
    if (this.haveOrdersFailed) this.emitEvent(new GroupEventFetchSortOptions());
    // Nobody need hear that groups failed to come in an order that has been changed since.
    const options = { onFailure: () => start === groups.start };
    yield* groups.load(
      async (page) => {
        const found = await JoinedGroups.instance().read(
          () => GroupService.instance().fetchPage(page, selectedSortOption, caller, options),
          (each) => each.groups,
        );
        return found && { items: found.groups, next: found.hasMore ? page + 1 : undefined };
      },
      () => this.listState(),
    );
  }

  private async *toggle(event: GroupEventToggleSubscribeStatus) {
    const { group, isMember } = event;
    const caller = { event, bloc: this };
    yield* this.joined.press(
      group.urlString ?? '',
      isMember,
      caller,
      (outcome) =>
        new GroupState({ hasNetworkFailure: outcome !== undefined && outcome !== 'done' }),
    );
  }

  private listState(): GroupState {
    const { hasFailed, isLoading } = this.groups;
    return new GroupState({ isFetchingList: isLoading, hasNetworkFailure: hasFailed });
  }
}
