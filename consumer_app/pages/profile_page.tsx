import { View } from 'react-native';
import { AuthenticationBloc } from '../blocs/auth_bloc';
import { AuthenticationEventLogout } from '../blocs/events/bloc_auth_event';
import { addressRoutes } from '../routes/address_routes';
import { cardRoutes } from '../routes/card_routes';
import { coreRoutes } from '../routes/core_routes';
import { subscriptionRoutes } from '../routes/subscription_routes';
import { strings } from '../services/string_service';
import { useNavigator } from '../widgets/navigation/page_context';
import { usePage } from '../widgets/navigation/page_state';
import { useHorizontalPagePadding } from '../shared/page_padding';
import { useProvider } from '../shared/provider_container';
import { fill } from '../strings_config';
import { customerProvider } from '../top_level_providers';
import { DevelopmentTiles } from '../widgets/development_tiles';
import { LatestOrder } from '../widgets/profile/latest_order';
import { MyWinesRows } from '../widgets/profile/my_wines_rows';
import { SecuritySettings } from '../widgets/security_settings';
import { TabPage } from '../widgets/ui_library/page/tab_page';
import { AppText } from '../widgets/ui_library/text/app_text';
import { ActionListTile } from '../widgets/ui_library/rows/custom_list_tile';
import { Separator } from '../widgets/ui_library/rows/separator';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar';
import { addressTexts } from '../strings/uk/address_texts';
import { changePasswordTexts } from '../strings/uk/password_texts';
import { paymentTexts } from '../strings/uk/payment_texts';
import { subscriptionListTexts } from '../strings/uk/subscription_texts';

export function ProfilePage() {
  usePage({ pageName: 'profile', resetTimersOnInit: false });
  const navigator = useNavigator();
  const customer = useProvider(customerProvider);
  const padding = useHorizontalPagePadding();
  const { account, emailAddress, membership } = strings.tabs;

  const changePassword = async () => {
    const message = await navigator.push(coreRoutes.changePassword, {});
    if (message) showSnackBar(message, { replacesCurrent: true });
  };
  const logOut = () =>
    AuthenticationBloc.instance().emitEvent(new AuthenticationEventLogout(false));

  return (
    <TabPage title={account} sections={<SecuritySettings />}>
      <AppText role="displayLarge" isHeading>
        {customer?.fullName}
      </AppText>
      {customer?.sorvin && <AppText>{membership}</AppText>}
      <AppText>{fill(emailAddress, { email: customer?.emailAddress ?? '' })}</AppText>
      <View style={{ marginHorizontal: -padding }}>
        <LatestOrder />
      </View>
      <View>
        <ActionListTile
          text={subscriptionListTexts.title}
          eventName="tap_my_subscriptions"
          onTap={() => void navigator.push(subscriptionRoutes.mySubscriptions, {})}
        />
        <Separator spacingMultiplier={0} />
        <MyWinesRows />
        <ActionListTile
          text={paymentTexts.title}
          eventName="navigate_to_account_page"
          eventProperties={() => ({ page: paymentTexts.title })}
          onTap={() => void navigator.push(cardRoutes.myCards, {})}
        />
        <Separator spacingMultiplier={0} />
        <ActionListTile
          text={addressTexts.title}
          eventName="navigate_to_account_page"
          eventProperties={() => ({ page: addressTexts.title })}
          onTap={() => void navigator.push(addressRoutes.myAddresses, {})}
        />
        <Separator spacingMultiplier={0} />
        <ActionListTile
          text={changePasswordTexts.title}
          eventName="tap_change_password_tile"
          onTap={() => void changePassword()}
        />
        <Separator spacingMultiplier={0} />
        <ActionListTile text={strings.shared.logOut} eventName="tap_logout" onTap={logOut} />
        <Separator spacingMultiplier={0} />
        <DevelopmentTiles />
      </View>
    </TabPage>
  );
}
