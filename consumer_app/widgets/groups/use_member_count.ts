import { joinedGroupsProvider } from '../../blocs/groups/joined_groups';
import type { Group } from '../../model/groups/group';
import { FormatService } from '../../services/format_service';
import { useProvider } from '../../shared/provider_container';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';

/** How many belong to a group. The customer counts as soon as they join. */
export function useMemberCount({ iAmInThisGroup, memberCount, urlString = '' }: Group): string {
  const joined = useProvider(joinedGroupsProvider);
  useSharedToggle(joined, urlString);
  return FormatService.instance().formatNumber(
    joined.countFor(urlString, iAmInThisGroup, memberCount),
  );
}
