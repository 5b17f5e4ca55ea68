import { View } from 'react-native';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { AuthenticationEventLogout } from '../blocs/events/bloc_auth_event';
import { addressRoutes } from '../routes/address_routes';
import { cardRoutes } from '../routes/card_routes';
import { coreRoutes } from '../routes/core_routes';
import { strings } from '../services/string_service';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { useHorizontalPagePadding } from '../shared/page_padding';
import { useProvider } from '../shared/provider_container';
import { fill } from '../strings_config';
import { addressTexts } from '../strings/uk/address_texts';
import { changePasswordTexts } from '../strings/uk/password_texts';
import { paymentTexts } from '../strings/uk/payment_texts';
import { accountSettingsTexts as texts } from '../strings/uk/profile_texts';
import { customerProvider } from '../top_level_providers';
import { DevelopmentTiles } from '../widgets/development_tiles';
import { usePage } from '../widgets/navigation/page_state';
import { SecuritySettings } from '../widgets/security_settings';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { ActionListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

const logOut = () => AuthenticationBloc.instance().emitEvent(new AuthenticationEventLogout(false));

async function changePassword(): Promise<void> {
  const message = await rootNavigator.push(coreRoutes.changePassword, {});
  if (message) showSnackBar(message, { replacesCurrent: true });
}

const rows = [
  { title: paymentTexts.title, open: () => rootNavigator.push(cardRoutes.myCards, {}) },
  { title: addressTexts.title, open: () => rootNavigator.push(addressRoutes.myAddresses, {}) },
  { title: changePasswordTexts.title, open: changePassword },
];

/** The ways to all that belongs to the customer's account, and out of it. */
export function AccountSettingsPage() {
  usePage({ pageName: 'account_settings' });
  const user = useProvider(customerProvider)?.emailAddress ?? '';
  const padding = useHorizontalPagePadding();
  return (
    <ScrollPage title={texts.title}>
      <AppText>{fill(texts.signedInAs, { user })}</AppText>
      <View>
        {rows.map(({ title, open }) => (
          <View key={title}>
            <ActionListTile
              text={title}
              eventName="navigate_to_account_page"
              eventProperties={() => ({ page: title })}
              onTap={() => void open()}
            />
            <Separator spacingMultiplier={0} />
          </View>
        ))}
        <ActionListTile text={strings.shared.logOut} eventName="sign_out" onTap={logOut} />
        <Separator spacingMultiplier={0} />
        <DevelopmentTiles />
      </View>
      <View style={{ marginHorizontal: -padding }}>
        <SecuritySettings />
      </View>
    </ScrollPage>
  );
}
