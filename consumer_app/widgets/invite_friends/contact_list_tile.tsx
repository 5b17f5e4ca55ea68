import { memo } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ContactToInvite } from '../../model/contact_to_invite';
import { ShareService } from '../../services/share_service';
import { placeholderGrey } from '../../shared/app_colors';
import { inviteTexts as texts } from '../../strings/uk/friends_texts';
import { AppIcon } from '../icons/app_icon';
import { InviteButton } from '../friends/invite_tile';
import { Tile } from '../friends/tile';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { Separator } from '../ui_library/rows/separator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { invitation } from './invitation';

/** A contact with a phone number, to whom the customer can send their invitation link. */
export const ContactListTile = memo(function ContactListTile({
  contact: { initials, name, phone },
  message,
}: {
  contact: ContactToInvite;
  /** The customer's own text for the invitation. */
  message: string;
}) {
  const invite = async () => {
    const isSmsOpen = await ShareService.instance().shareMessageViaSMS(invitation(message), phone);
    if (isSmsOpen) return;
    // The device can't send text messages. Close the keyboard: while it is open, the buttons to copy or share the link
    // are hidden.
    Keyboard.dismiss();
    showSnackBar(texts.noSms, { replacesCurrent: true });
  };
  return (
    <View>
      <Tile
        title={name || phone}
        subtitle={name ? phone : undefined}
        leading={
          <View style={styles.disc} aria-hidden>
            {initials ? (
              <AutoSizeText minFontSize={8} allowFontScaling={false}>
                {initials}
              </AutoSizeText>
            ) : (
              <AppIcon name="profileOff" size={20} />
            )}
          </View>
        }
        trailing={
          <InviteButton
            name={name || phone}
            eventName="invite_friend_sms"
            onInvite={() => void invite()}
          />
        }
      />
      <Separator spacingMultiplier={0} />
    </View>
  );
});

const styles = StyleSheet.create({
  disc: {
    width: 40,
    height: 40,
    padding: 4,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: placeholderGrey,
  },
});
