import type { Group } from '../../model/groups/group';
import type { GroupSort } from '../../model/groups/group_sort';
import { BlocEvent } from '../bloc_event_state_base';

export class GroupEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly urlString: string) {
    super();
  }
}

/** Loads the next page of the list of all groups, or retries the page that failed. */
export class GroupEventFetchList extends BlocEvent {
  protected readonly _kind = 'fetchList';
}

export class GroupEventFetchSortOptions extends BlocEvent {
  protected readonly _kind = 'fetchSortOptions';
}

export class GroupEventSetSortOption extends BlocEvent {
  protected readonly _kind = 'setSortOption';

  constructor(readonly sortOption: GroupSort) {
    super();
  }
}

/**
 * Joins or leaves a group. Contains the new value instead of toggling the current one, so that a retry doesn't undo the
 * change.
 */
export class GroupEventToggleSubscribeStatus extends BlocEvent {
  protected readonly _kind = 'toggleSubscribeStatus';

  constructor(
    readonly group: Group,
    readonly isMember: boolean,
  ) {
    super();
  }
}

export type GroupEvent =
  | GroupEventFetch
  | GroupEventFetchList
  | GroupEventFetchSortOptions
  | GroupEventSetSortOption
  | GroupEventToggleSubscribeStatus;
