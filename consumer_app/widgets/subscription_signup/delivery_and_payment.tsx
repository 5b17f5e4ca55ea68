import { StyleSheet, View } from 'react-native';
import { SubscriptionEventFetchSignupDetails } from '../../blocs/events/bloc_subscription_event';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { SubscriptionCode } from '../../model/subscription/subscription_code';
import { HeapService } from '../../services/heap_service';
import { useTheme } from '../../shared/theme_context';
import { checkoutTexts } from '../../strings/uk/checkout_texts';
import { signupDetailsTexts as texts } from '../../strings/uk/signup_details_texts';
import { SelectAddress } from '../addresses/select_address';
import { BankCard } from '../payment_cards/bank_card';
import { Cards } from '../payment_cards/cards';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ActionRow } from '../ui_library/rows/action_row';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import type { SignupChoices } from './use_signup_choices';

/**
 * Names for analytics: `path` is the sign-up page, and the others are the events of opening the addresses and the
 * cards.
 */
export interface SignupEvents {
  readonly path: string;
  readonly showAddresses: string;
  readonly showCards: string;
}

/** The delivery address and the payment card of a new subscription, with links to change them. */
export function DeliveryAndPayment({
  bloc,
  code,
  choices,
  events,
}: {
  bloc: SubscriptionBloc;
  code: SubscriptionCode;
  choices: SignupChoices;
  events: SignupEvents;
}) {
  const { colors } = useTheme();
  const { address, card, chooseAddress, chooseCard, findAddress, findCard } = choices;
  const addressError = address && !choices.isAddressSuitable ? texts.unsuitableAddress : undefined;
  useVoiceOver(addressError);
  const reload = (options: { fetchAddresses: true } | { fetchCards: true }) =>
    bloc.emitEvent(new SubscriptionEventFetchSignupDetails(code, options));

  const showAddresses = () => {
    HeapService.instance().track(events.showAddresses);
    void showVariableModalBottomSheet(() => (
      <SelectAddress
        bloc={bloc}
        title={texts.chooseAddress}
        getSelectedId={() => findAddress()?.id}
        getAddresses={() => bloc.signupDetails.addresses}
        addressType={events.path}
        onAddressSelected={chooseAddress}
        onReload={() => reload({ fetchAddresses: true })}
      />
    ));
  };
  const showCards = () => {
    HeapService.instance().track(events.showCards);
    void showVariableModalBottomSheet(() => (
      <Cards
        bloc={bloc}
        getCardId={() => findCard()?.id}
        getCards={() => bloc.signupDetails.cards}
        path={events.path}
        onCardSelected={chooseCard}
        onReload={() => reload({ fetchCards: true })}
      />
    ));
  };
  return (
    <>
      <Separator />
      <View style={styles.part}>
        <ActionRow title={checkoutTexts.deliverTo} onChange={showAddresses} />
        <AppText>{address?.singleLine ?? texts.addAddress}</AppText>
        {addressError !== undefined && (
          <AppText aria-live="polite" style={{ color: colors.error }}>
            {addressError}
          </AppText>
        )}
      </View>
      <Separator />
      <View style={styles.part}>
        <ActionRow title={checkoutTexts.paymentCard} onChange={showCards} />
        {card ? <BankCard card={card} /> : <AppText>{texts.addCard}</AppText>}
      </View>
      <Separator />
    </>
  );
}

const styles = StyleSheet.create({ part: { gap: 8 } });
