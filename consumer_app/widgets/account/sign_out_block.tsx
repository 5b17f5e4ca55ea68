import { StyleSheet, View } from 'react-native';
import { AuthenticationEventLogout } from '../../blocs/events/bloc_auth_event';
import { strings } from '../../services/string_service';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { useProvider } from '../../shared/provider_container';
import { accountSettingsTexts as texts } from '../../strings/uk/account_texts';
import { fill } from '../../shared/fill';
import { authenticationBlocProvider, customerProvider } from '../../top_level_providers';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { withBreaks } from '../ui_library/text/address_breaks';

/** Shows the name and the email address of the signed-in customer, with a button to sign out. */
export function SignOutBlock() {
  const { emailAddress = '', firstName = '' } = useProvider(customerProvider) ?? {};
  const paddingHorizontal = useHorizontalPagePadding();
  const authenticationBloc = useProvider(authenticationBlocProvider);
  return (
    <View style={[styles.block, { paddingHorizontal }]}>
      <AppText role="headlineMedium" style={styles.text}>
        {fill(texts.notYou, { firstName: firstName || texts.you })}
      </AppText>
      <AppText style={styles.text}>
        {/* Start a new line, so that a long email address breaks less often. */}
        {fill(texts.signedInAs, { user: `\n${withBreaks(emailAddress)}` })}
      </AppText>
      <CustomButton
        type={ButtonType.secondary}
        size={ButtonSize.small}
        eventName="sign_out"
        onPressed={() => authenticationBloc.emitEvent(new AuthenticationEventLogout(false))}
      >
        {strings.shared.logOut}
      </CustomButton>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, paddingTop: 32, paddingBottom: 56 },
  text: { textAlign: 'center' },
});
