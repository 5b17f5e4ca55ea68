import type { Caller } from '../blocs/bloc_event_state_base';
import { Group } from '../model/groups/group';
import { GroupPageResult, MyGroupsResponse } from '../model/groups/group_lists';
import { GroupSortResponse } from '../model/groups/group_sort';
import type { GroupSort } from '../model/groups/group_sort';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';

type ReadOptions = ReportOptions;

/** Loads, joins and leaves groups of customers. */
export class GroupService {
  private static readonly shared = new GroupService();

  static instance(): GroupService {
    return this.shared;
  }

  fetchGroup(
    urlString: string,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<Group | undefined> {
    return callBackEnd(caller, 'get', path`groups/${`${urlString}.json`}`, {
      ...options,
      read: (data) => Group.fromJson(object(data).group),
    });
  }

  /** Pages count from 1. Without `order`, the back end decides how the groups are sorted. */
  fetchPage(
    page: number,
    order: GroupSort | undefined,
    caller: Caller,
    options: ReadOptions = {},
  ): Promise<{ groups: Group[]; hasMore: boolean } | undefined> {
    return callBackEnd(caller, 'get', path`groups/list`, {
      ...options,
      query: { page, ...(order && { filterString: order.value }) },
      read: (data) => {
        const { groups, totalPages = 0 } = GroupPageResult.fromJson(data);
        return { groups: definedItems(groups), hasMore: page < totalPages };
      },
    });
  }

  fetchOrders(caller: Caller, options: ReadOptions = {}): Promise<GroupSort[] | undefined> {
    return callBackEnd(caller, 'get', path`groups/sortorders`, {
      ...options,
      read: (data) => definedItems(GroupSortResponse.fromJson(data).sorts),
    });
  }

  async fetchOwnGroups(caller: Caller, options: ReadOptions = {}): Promise<Group[] | undefined> {
    const groups = await callBackEnd(caller, 'get', path`customer/groups/list`, {
      ...options,
      read: (data) => definedItems(MyGroupsResponse.fromJson(data).groups),
    });
    for (const group of groups ?? []) group.iAmInThisGroup = true;
    return groups;
  }

  join(urlString: string, caller: Caller, options?: ChangeOptions): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'get', path`groups/${urlString}/join`, {
      refusesDuplicates: true,
      ...options,
    });
  }

  leave(urlString: string, caller: Caller, options?: ChangeOptions): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'get', path`groups/${urlString}/leave`, {
      refusesDuplicates: true,
      ...options,
    });
  }
}
