import { GroupEventToggleSubscribeStatus } from '../../blocs/events/bloc_group_event';
import { GroupBloc } from '../../blocs/group_bloc';
import { joinedGroupsProvider } from '../../blocs/groups/joined_groups';
import type { Group } from '../../model/groups/group';
import { strings } from '../../services/string_service';
import { successGreen } from '../../shared/app_colors';
import { useOwnedBloc } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { groupTexts as texts } from '../../strings/uk/group_texts';
import { fill } from '../../shared/fill';
import { ButtonSize } from '../ui_library/buttons/button_enums';
import { FollowButton } from '../ui_library/buttons/follow_button';
import { useSharedToggle } from '../ui_library/buttons/use_shared_toggle';

export function JoinGroupButton({
  group,
  path,
}: {
  group: Group;
  /** The button's location in the app, for analytics. */
  path: string;
}) {
  const bloc = useOwnedBloc(() => new GroupBloc());
  const joined = useProvider(joinedGroupsProvider);
  const { formattedName, urlString = '' } = group;
  const toggle = useSharedToggle(joined, urlString);
  const isMember = toggle.shown;
  return (
    <FollowButton
      toggle={toggle}
      label={isMember ? strings.shared.leave : strings.shared.join}
      accessibilityLabel={fill(isMember ? texts.leaveGroup : texts.joinGroup, {
        group: formattedName,
      })}
      size={ButtonSize.small}
      color={isMember ? undefined : successGreen}
      eventName="change_group_status"
      eventProperties={() => ({ status: isMember ? 'leave' : 'join', path })}
      onPressed={() => bloc.emitEvent(new GroupEventToggleSubscribeStatus(group, !isMember))}
    />
  );
}
