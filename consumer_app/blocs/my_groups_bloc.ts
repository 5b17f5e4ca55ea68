import type { Group } from '../model/groups/group';
import { GroupService } from '../services/group_service';
import { quietly } from '../services/http/back_end_call';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { blocState } from './bloc_state';
import { JoinedGroups } from './groups/joined_groups';
import { Answers } from './pieces/answers';

export class MyGroupsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class MyGroupsState extends blocState({ hasError: false }) {}

/** The groups that the customer belongs to. */
export class MyGroupsBloc extends BlocEventStateBase<MyGroupsEventFetch, MyGroupsState> {
  /** Stay until newer ones are there. Those that the customer has left since are still among them. */
  groups: readonly Group[] | undefined;
  private readonly loads = new Answers();

  protected async *eventHandler(event: MyGroupsEventFetch) {
    const load = this.loads.begin();
    const caller = { event, bloc: this };
    // Whoever comes back sees their groups already.
    const options = this.groups ? quietly : {};
    const loading = JoinedGroups.instance().read(
      () => GroupService.instance().fetchOwnGroups(caller, options),
      (groups) => groups,
    );
    yield new MyGroupsState();
    const found = await loading;
    // One that a newer request follows counts all the same: it can name groups that the page would ask for again.
    if (found ? !load.keep() : !load.isLatest()) return;
    this.groups = found ?? this.groups;
    yield new MyGroupsState({ hasError: !found });
  }

  protected override failureState(): MyGroupsState {
    return new MyGroupsState({ hasError: true });
  }
}
