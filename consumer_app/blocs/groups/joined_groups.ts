import type { Group } from '../../model/groups/group';
import { GroupService } from '../../services/group_service';
import { silentWithTimeout } from '../../services/http/back_end_call';
import { singletonProvider } from '../../shared/provider_container';
import { singleton } from '../../shared/singletons';
import { SharedToggles } from '../pieces/shared_toggles';

/**
 * The toggles that show which groups the customer has joined, by the group's `urlString`. Shared, so that cards, pages
 * and lists show the same.
 */
export class JoinedGroups extends SharedToggles<Group> {
  static readonly instance = singleton('customer', () => new JoinedGroups());

  constructor() {
    super({
      save(urlString, isMember, caller, changeOptions) {
        const service = GroupService.instance();
        return isMember
          ? service.join(urlString, caller, changeOptions)
          : service.leave(urlString, caller, changeOptions);
      },
      togglesIn: ({ iAmInThisGroup, urlString }) => [[urlString, iAmInThisGroup]],
      lookUp: async (urlString, caller) =>
        (await GroupService.instance().fetchGroup(urlString, caller, silentWithTimeout))
          ?.iAmInThisGroup,
    });
  }
}

export const joinedGroupsProvider = singletonProvider(JoinedGroups.instance);
