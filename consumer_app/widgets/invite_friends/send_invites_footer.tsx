import { StyleSheet, View } from 'react-native';
import { clipboard } from '../../platform/clipboard';
import { AuthService } from '../../services/auth_service';
import { ShareService } from '../../services/share_service';
import { argb, darkGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { inviteTexts as texts } from '../../strings/uk/friends_texts';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { UrlOrEmailText } from '../friends/url_or_email_text';
import { AppIcon } from '../icons/app_icon';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { invitation } from './invitation';

/** The customer's invitation link, to copy or to share. */
export function SendInvitesFooter({ message }: { message: string }) {
  const firstName = useProvider(customerProvider)?.firstName?.trim() ?? '';
  const { inviteUrl } = AuthService.instance();
  const copy = async () =>
    showSnackBar((await clipboard.copy(inviteUrl)) ? texts.copied : texts.notCopied, {
      replacesCurrent: true,
    });
  const share = async () => {
    const subject = fill(texts.subject, { name: firstName });
    const isShared = await ShareService.instance().shareMessageViaSheet(
      invitation(message),
      subject,
    );
    if (!isShared) showSnackBar(texts.noSharing, { replacesCurrent: true });
  };
  return (
    <BottomBar>
      <View style={styles.content}>
        <PressableSurface
          role="button"
          aria-label={fill(texts.copy, { link: inviteUrl })}
          onPress={() => void copy()}
          style={styles.strip}
        >
          <UrlOrEmailText address={inviteUrl} style={styles.link} />
          <AppIcon name="share" size={24} color={darkGrey} />
        </PressableSurface>
        <CustomButton
          type={ButtonType.primary}
          eventName="share_invite_url"
          onPressed={() => void share()}
          ignoresDoubleTap
        >
          {texts.share}
        </CustomButton>
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: argb(0x80eaeaea),
  },
  link: { flex: 1, minWidth: 0 },
});
