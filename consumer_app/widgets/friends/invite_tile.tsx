import type { Friend } from '../../model/friend';
import { inviteTexts as texts } from '../../strings/uk/friends_texts';
import { fill } from '../../strings_config';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { Tile } from './tile';

/** Invites somebody; the name is for screen readers. */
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
  >
    <AutoSizeText minFontSize={8}>{texts.invite}</AutoSizeText>
  </CustomButton>
);

/** A contact who is no member yet. */
export const InviteTile = ({
  friend: { email, name },
  onInvite,
}: {
  friend: Friend;
  onInvite: (email: string) => void;
}) => (
  <Tile
    title={name}
    subtitle={name === email ? undefined : email}
    trailing={
      <InviteButton name={name} eventName="invite_friend_email" onInvite={() => onInvite(email)} />
    }
  />
);
