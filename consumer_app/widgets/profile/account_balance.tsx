import { StyleSheet, View } from 'react-native';
import { accountBlocProvider } from '../../blocs/account_bloc';
import { FormatService } from '../../services/format_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { fill } from '../../shared/fill';
import { profileTexts } from '../../strings/uk/profile_texts';
import { ButtonFetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';

/** The customer's account balance. Hidden if it could not be loaded. */
export function AccountBalanceHeader() {
  const { state } = useBlocState(useProvider(accountBlocProvider));
  if (!state) {
    return (
      <View style={styles.loading}>
        <Balance>{fill(profileTexts.balance, { balance: '' })}</Balance>
        <ButtonFetchingIndicator color="white" />
      </View>
    );
  }
  const { accountBalance } = state;
  if (accountBalance === undefined) return null;
  const balance = FormatService.instance().currencyFormatter.format(accountBalance);
  return <Balance>{fill(profileTexts.balance, { balance })}</Balance>;
}

const Balance = ({ children }: { children: string }) => (
  <AppText allowFontScaling={false} numberOfLines={1} style={styles.balance}>
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  loading: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8 },
  // As high as the loading indicator, to prevent a layout shift when the balance has loaded.
  balance: { color: 'white', fontSize: 14, lineHeight: 20 },
});
