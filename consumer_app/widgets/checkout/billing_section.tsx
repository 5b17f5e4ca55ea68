import { StyleSheet, View } from 'react-native';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { ActionRow } from '../ui_library/rows/action_row';
import { BankCard } from '../payment_cards/bank_card';
import { showAddressPicker, showCardPicker } from './pickers';

/** The payment card and the billing address. */
export function BillingSection({ bloc }: { bloc: CheckoutBloc }) {
  const { cards = [], cart, selectedBillingAddress } = bloc.checkout ?? {};
  const card = cards.find((each) => each !== undefined && each.id === cart?.cardId);
  return (
    <>
      <Separator />
      <View style={styles.part}>
        <ActionRow title={texts.paymentCard} onChange={() => showCardPicker(bloc)} />
        {card ? <BankCard card={card} /> : <AppText>{texts.selectCard}</AppText>}
      </View>
      <Separator />
      <View style={styles.part}>
        <ActionRow title={texts.billedTo} onChange={() => showAddressPicker(bloc, 'billing')} />
        <AppText>{selectedBillingAddress?.singleLine}</AppText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ part: { gap: 8, paddingVertical: 8 } });
