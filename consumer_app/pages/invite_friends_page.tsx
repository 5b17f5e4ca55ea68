import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { friendsPictures } from '../images/friends_pictures';
import { friendsRoutes } from '../routes/friends_routes';
import { inviteTexts as texts } from '../strings/uk/friends_texts';
import { disabledGrey } from '../shared/app_colors';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ButtonType } from '../widgets/ui_library/buttons/button_enums';
import { CustomButton } from '../widgets/ui_library/buttons/custom_button';
import { AppTextField } from '../widgets/ui_library/fields/app_text_field';
import { closeKeyboardOnReturn } from '../widgets/ui_library/fields/use_form';
import { BottomBar } from '../widgets/ui_library/page/bottom_bar';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { NumberedListTile } from '../widgets/ui_library/rows/numbered_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

/** Explains the rewards for inviting friends, and lets the customer write them a message. */
export function InviteFriendsPage() {
  usePageAnalytics({ pageName: 'invite_friends', viewEvent: 'view_invite_friends_page' });
  const navigator = useNavigator();
  const [message, setMessage] = useState('');
  return (
    <ScrollPage
      title={texts.title}
      footer={
        <BottomBar>
          <CustomButton
            type={ButtonType.primary}
            eventName="tap_send_invites"
            onPressed={() => void navigator.push(friendsRoutes.sendInvites, { message })}
          >
            {texts.send}
          </CustomButton>
        </BottomBar>
      }
    >
      <Separator />
      <View style={styles.offer}>
        <Image source={friendsPictures.inviteLarge.source} style={styles.picture} aria-hidden />
        <AppText role="headlineMedium" isHeading style={styles.claim}>
          {texts.claim}
        </AppText>
      </View>
      <Separator />
      <View style={styles.steps}>
        {texts.steps.map((text, index) => (
          <NumberedListTile
            key={text}
            number={index + 1}
            text={text}
            textStyle={{ fontSize: 14, paddingRight: 24 }}
          />
        ))}
      </View>
      <Separator />
      <View style={styles.message}>
        <AppText role="headlineMedium" isHeading>
          {texts.addMessage}
        </AppText>
        <AppTextField
          aria-label={texts.addMessage}
          placeholder={texts.hint}
          value={message}
          onChangeText={setMessage}
          lines={5}
          {...closeKeyboardOnReturn}
          decoration={fieldBorder}
          autoCapitalize="sentences"
        />
      </View>
    </ScrollPage>
  );
}

const fieldBorder = { borderColor: disabledGrey };

const styles = StyleSheet.create({
  offer: { alignItems: 'center', gap: 16, paddingVertical: 16 },
  picture: { width: 175, height: 175, resizeMode: 'contain' },
  claim: { textAlign: 'center' },
  steps: { gap: 8, paddingVertical: 8 },
  message: { gap: 24, paddingVertical: 16 },
});
