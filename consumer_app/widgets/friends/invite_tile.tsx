import { useEffect, useRef } from 'react';
import type { ComponentRef } from 'react';
import { View } from 'react-native';
import type { Friend } from '../../model/friend';
import { inviteTexts as texts } from '../../strings/uk/friends_texts';
import { fill } from '../../shared/fill';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { Tile } from './tile';

/**
 * The button to invite a person. Its label for screen readers contains their `name`, since a list has many such
 * buttons.
 */
export const InviteButton = ({
  name,
  eventName,
  onInvite,
}: {
  name: string;
  eventName: string;
  onInvite: () => void;
}) => (
  <CustomButton
    type={ButtonType.primary}
    size={ButtonSize.small}
    eventName={eventName}
    accessibilityLabel={fill(texts.inviteSomebody, { name })}
    onPressed={onInvite}
    ignoresDoubleTap
  >
    <AutoSizeText minFontSize={8}>{texts.invite}</AutoSizeText>
  </CustomButton>
);

/** A contact who isn't a customer yet. */
export function InviteTile({
  friend: { email, name },
  index,
  onMounted,
  onInvite,
}: {
  friend: Friend;
  index: number;
  onMounted: (index: number, row: ComponentRef<typeof View> | null) => void;
  onInvite: (email: string) => void;
}) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => onMounted(index, view.current), [onMounted, index]);
  return (
    <View ref={view}>
      <Tile
        title={name}
        subtitle={name === email ? undefined : email}
        trailing={
          <InviteButton
            name={name}
            eventName="invite_friend_email"
            onInvite={() => onInvite(email)}
          />
        }
      />
    </View>
  );
}
