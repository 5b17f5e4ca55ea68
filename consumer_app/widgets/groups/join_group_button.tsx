import { useEffect, useState } from 'react';
import { GroupEventToggleSubscribeStatus } from '../../blocs/events/bloc_group_event';
import { GroupBloc } from '../../blocs/group_bloc';
import { joinedGroupsProvider } from '../../blocs/groups/joined_groups';
import type { Group } from '../../model/groups/group';
import { strings } from '../../services/string_service';
import { successGreen, textGrey } from '../../shared/app_colors';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { groupTexts as texts } from '../../strings/uk/group_texts';
import { fill } from '../../strings_config';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { tappingTime } from '../ui_library/buttons/second_tap_guard';
import { ButtonFetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** Joins a group, or leaves it. */
export function JoinGroupButton({
  group,
  path,
}: {
  group: Group;
  /** Where the button stands, for analytics. */
  path: string;
}) {
  const bloc = useOwnedBloc(() => new GroupBloc());
  const joined = useProvider(joinedGroupsProvider);
  useBlocState(joined);
  const { formattedName, iAmInThisGroup, urlString = '' } = group;
  const { isSaving, shown: isMember } = joined.choiceFor(urlString, iAmInThisGroup);
  const [isTapped, setIsTapped] = useTapped();
  return (
    <CustomButton
      type={isMember ? ButtonType.secondary : ButtonType.primary}
      size={ButtonSize.small}
      color={isMember ? undefined : successGreen}
      accessibilityLabel={fill(isMember ? texts.leaveGroup : texts.joinGroup, {
        group: formattedName,
      })}
      eventName="change_group_status"
      eventProperties={() => ({ status: isMember ? 'leave' : 'join', path })}
      onPressed={() => {
        setIsTapped();
        bloc.emitEvent(new GroupEventToggleSubscribeStatus(group, !isMember));
      }}
      disabled={isSaving || isTapped}
      showDisabled={false}
      // Or the tap would open the card around the button.
      onDisablePressed={() => {}}
    >
      {isSaving ? (
        <ButtonFetchingIndicator color={isMember ? textGrey : 'white'} />
      ) : (
        <AutoSizeText>{isMember ? strings.shared.leave : strings.shared.join}</AutoSizeText>
      )}
    </CustomButton>
  );
}

/** The second of two quick taps would take the first one back. */
function useTapped(): [isTapped: boolean, tap: () => void] {
  const [isTapped, setIsTapped] = useState(false);
  useEffect(() => {
    if (!isTapped) return undefined;
    const timer = setTimeout(() => setIsTapped(false), tappingTime);
    return () => clearTimeout(timer);
  }, [isTapped]);
  return [isTapped, () => setIsTapped(true)];
}
