import { joinedGroupsProvider } from '../../blocs/groups/joined_groups';
import type { Group } from '../../model/groups/group';
import { FormatService } from '../../services/format_service';
import { useProvider } from '../../shared/provider_container';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';

/** Returns the formatted number of members. Includes the customer as soon as they press "Join". */
export function useMemberCount({ iAmInThisGroup, memberCount, urlString = '' }: Group): string {
  const joined = useProvider(joinedGroupsProvider);
  useSharedToggle(joined, urlString);
  return FormatService.instance().formatNumber(
    joined.countFor(urlString, iAmInThisGroup, memberCount),
  );
}
