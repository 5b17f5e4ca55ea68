import type { Group } from '../../model/groups/group';
import { GroupService } from '../../services/group_service';
import { quietlyAndSoon } from '../../services/http/back_end_call';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { SharedChoices } from '../pieces/shared_choices';

/** Which groups the customer belongs to, by their `urlString`. Cards, pages and lists show the same. */
export class JoinedGroups extends SharedChoices {
  static readonly instance = singleton('customer', () => new JoinedGroups());

  constructor() {
    super({
      save(urlString, isMember, caller, check) {
        const service = GroupService.instance();
        return isMember
          ? service.join(urlString, caller, check)
          : service.leave(urlString, caller, check);
      },
      read: async (urlString, caller) =>
        (await GroupService.instance().fetchGroup(urlString, caller, quietlyAndSoon))
          ?.iAmInThisGroup,
    });
  }

  /** Reads groups, and takes up what they say about the customer. */
  async read<T>(
    load: () => Promise<T | undefined>,
    groupsOf: (found: T) => readonly Group[],
  ): Promise<T | undefined> {
    const begun = this.begin();
    const found = await load();
    for (const { iAmInThisGroup, urlString } of found ? groupsOf(found) : []) {
      if (urlString === undefined || iAmInThisGroup === undefined) continue;
      this.hold(urlString, iAmInThisGroup, begun);
    }
    return found;
  }
}

export const joinedGroupsProvider = singletonProvider(JoinedGroups.instance);
