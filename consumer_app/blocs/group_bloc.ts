import type { Group } from '../model/groups/group';
import type { GroupSort } from '../model/groups/group_sort';
import { GroupService } from '../services/group_service';
import { HeapService } from '../services/heap_service';
import { silent } from '../services/http/back_end_call';
import { reportIf } from '../services/http/result';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import {
  GroupEventFetch,
  GroupEventFetchList,
  GroupEventFetchSortOptions,
  GroupEventSetSortOption,
  GroupEventToggleSubscribeStatus,
} from './events/bloc_group_event';
import type { GroupEvent } from './events/bloc_group_event';
import { JoinedGroups } from './groups/joined_groups';
import { Loadable } from './pieces/loadable';
import { PagedList } from './pieces/paged_list';

/** Loads one group, or all groups in a chosen order. `JoinedGroups` holds which groups the customer has joined. */
export class GroupBloc extends BlocEventStateBase<GroupEvent, FieldsChanged> {
  protected override readonly outlivesPage = (event: GroupEvent) =>
    event instanceof GroupEventToggleSubscribeStatus;
  readonly group = new Loadable<Group>();
  readonly groups = new PagedList<Group>(1, ({ urlString }) => urlString);
  /**
   * The orders in which the customer can sort the groups. Loaded separately, so that the groups don't wait for them.
   */
  readonly sortOptions = new Loadable<readonly GroupSort[]>();
  selectedSortOption: GroupSort | undefined;
  private readonly joined = JoinedGroups.instance();

  protected async *eventHandler(event: GroupEvent): AsyncGenerator<FieldsChanged> {
    if (event instanceof GroupEventFetch) yield* this.fetch(event);
    else if (event instanceof GroupEventFetchList) yield* this.fetchList(event);
    else if (event instanceof GroupEventFetchSortOptions) {
      const caller = { event, bloc: this };
      yield* this.sortOptions.load(
        () => GroupService.instance().fetchOrders(caller, silent),
        () => new FieldsChanged(),
      );
    } else if (event instanceof GroupEventSetSortOption) {
      this.selectedSortOption = event.sortOption;
      this.groups.startOver({ keepsItems: false });
      // Load the groups with a separate event, which "Retry" emits again after a failure. Emitting the current event
      // again would also set its sort order again, even if the customer has chosen another one since.
      this.emitEvent(new GroupEventFetchList());
    } else yield* this.toggle(event);
  }

  protected override failureState(): FieldsChanged {
    return new FieldsChanged();
  }

  private fetch(event: GroupEventFetch) {
    const caller = { event, bloc: this };
    return this.group.load(
      () =>
        JoinedGroups.instance().read(
          () => GroupService.instance().fetchGroup(event.urlString, caller),
          (group) => [group],
        ),
      () => new FieldsChanged(),
      ({ name, urlString }) =>
        HeapService.instance().track('load_group', {
          properties: () => ({ group: name, group_url: urlString }),
        }),
    );
  }

  private async *fetchList(event: GroupEventFetchList) {
    const { groups, selectedSortOption } = this;
    const { generation } = groups;
    const caller = { event, bloc: this };
    // If the sort options could not be loaded, retry them together with the list.
    if (this.sortOptions.hasFailed) this.emitEvent(new GroupEventFetchSortOptions());
    // Don't report a failed load after the sort order was changed.
    const options = { onFailure: reportIf(() => generation === groups.generation) };
    yield* groups.load(
      async (page) => {
        const response = await JoinedGroups.instance().read(
          () => GroupService.instance().fetchPage(page, selectedSortOption, caller, options),
          (each) => each.groups,
        );
        return (
          response && { items: response.groups, next: response.hasMore ? page + 1 : undefined }
        );
      },
      () => new FieldsChanged(),
    );
  }

  private async *toggle(event: GroupEventToggleSubscribeStatus) {
    const { group, isMember } = event;
    const caller = { event, bloc: this };
    yield* this.joined.changeUnlessSaving(
      group.urlString ?? '',
      isMember,
      caller,
      () => new FieldsChanged(),
    );
  }
}
