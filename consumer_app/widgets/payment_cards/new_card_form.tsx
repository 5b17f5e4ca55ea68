import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CreditCard } from '../../model/cards/credit_card';
import { Address } from '../../model/checkout/address';
import { HeapService } from '../../services/heap_service';
import { HttpService } from '../../services/http_service';
import { parseAddCardResult, isAddCardResult } from '../../services/payment/payment_results';
import { path } from '../../shared/url';
import { paymentTexts as texts } from '../../strings/uk/payment_texts';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { TextContainer } from '../ui_library/text/text_container';
import { PaymentFrame } from './payment_frame';

/** Adds a payment card. The customer chooses a billing address, and fills in the payment provider's form below. */
export function NewCardForm({
  addresses,
  keepOpenOnFailure,
  defaultCard,
  onMessage,
  onEnd,
}: {
  addresses: readonly Address[];
  keepOpenOnFailure: boolean;
  defaultCard: CreditCard | undefined;
  /**
   * Called when the card could not be added and the form stays open. The form then shows an error above the card's
   * fields, which are empty again.
   */
  onMessage: () => void;
  onEnd: (text: string) => void;
}) {
  const [addressId, setAddressId] = useState(addresses[0]?.id);
  const [message, setMessage] = useState<string>();
  useVoiceOver(message);
  const [attempt, setAttempt] = useState(1);
  const failedBankChecks = useRef(0);

  const finish = (url: string): boolean => {
    const result = parseAddCardResult(url, failedBankChecks.current, defaultCard);
    if (!result) return false;
    const { event, outcome, text } = result;
    const isRefusal = outcome === 'refused';
    if (event !== undefined) {
      HeapService.instance().track(event, {
        ...(isRefusal && { properties: () => ({ error: text }) }),
      });
    }
    if (outcome === 'closes' || (isRefusal && !keepOpenOnFailure)) {
      onEnd(text);
      return true;
    }
    if (outcome === 'bankCheckFailed') failedBankChecks.current += 1;
    setMessage(text);
    onMessage();
    setAttempt((latest) => latest + 1);
    return true;
  };

  return (
    <View style={styles.form}>
      <CustomDropdownButton
        label={texts.billingAddress}
        items={Address.menuItems(addresses)}
        value={addressId}
        onChanged={setAddressId}
      />
      {message !== undefined && (
        <View aria-live="polite">
          <TextContainer texts={[message]} />
        </View>
      )}
      <PaymentFrame
        key={`${addressId} ${attempt}`}
        url={HttpService.instance().buildUrl(path`adyen/addCard`, { addressId })}
        label={texts.cardForm}
        isEnd={isAddCardResult}
        onEnd={finish}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 16 } });
