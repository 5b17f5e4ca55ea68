import type { Group } from '../model/groups/group';
import { GroupService } from '../services/group_service';
import { silent } from '../services/http/back_end_call';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import { JoinedGroups } from './groups/joined_groups';
import { Loadable } from './pieces/loadable';

export class MyGroupsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class MyGroupsBloc extends BlocEventStateBase<MyGroupsEventFetch, FieldsChanged> {
  /** The groups that the customer had joined when this list was loaded. They may have left some of them after that. */
  readonly groups = new Loadable<readonly Group[]>();

  protected eventHandler(event: MyGroupsEventFetch) {
    const caller = { event, bloc: this };
    // Reload in the background if the groups are already on the screen.
    const options = this.groups.value ? silent : {};
    return this.groups.load(
      () =>
        JoinedGroups.instance().read(
          () => GroupService.instance().fetchOwnGroups(caller, options),
          (groups) => groups,
        ),
      () => new FieldsChanged(),
    );
  }
}
