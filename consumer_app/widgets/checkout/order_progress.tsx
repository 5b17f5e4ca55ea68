import { StyleSheet, View } from 'react-native';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { useVoiceOver } from '../ui_library/messages/use_voice_over';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { ContactDetails } from '../ui_library/text/contact_details';

/** Replaces a page's content while the customer has to wait, such as for the outcome of an order. */
export function Progress({ title, text = '' }: { title: string; text?: string }) {
  useVoiceOver(`${title}\n${text}`);
  return (
    <View style={styles.progress}>
      <View style={styles.indicator}>
        <FetchingIndicator />
      </View>
      <View aria-live="polite" style={styles.texts}>
        <AppText role="headlineMedium" isTitle style={styles.centred}>
          {title}
        </AppText>
        {text !== '' && <AppText style={styles.centred}>{text}</AppText>}
      </View>
    </View>
  );
}

/**
 * Replaces the checkout while an order is in flight. `isChecking` is true after a lost response, while the app polls
 * for the order.
 */
export const OrderProgress = ({ isChecking }: { isChecking: boolean }) =>
  isChecking ? (
    <Progress title={texts.checkingOrder} text={texts.checkingOrderText} />
  ) : (
    <Progress title={texts.placingOrder} />
  );

/** Shown if it is unknown whether an order was placed. Asks the customer to contact customer support. */
export const UnknownOrderOutcome = ({
  onCheckAgain,
}: {
  onCheckAgain?: (() => void) | undefined;
}) => (
  <View style={styles.unknownOutcome}>
    <AppText role="headlineMedium" isHeading>
      {texts.orderOutcomeUnknown}
    </AppText>
    <AppText>{texts.orderOutcomeUnknownText}</AppText>
    <ContactDetails />
    {onCheckAgain && (
      <CustomButton
        type={ButtonType.secondary}
        eventName="check_order_again"
        onPressed={onCheckAgain}
      >
        {texts.checkAgain}
      </CustomButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  progress: { alignItems: 'center', paddingTop: 160, gap: 24 },
  indicator: { height: 40 },
  texts: { gap: 16, maxWidth: 420 },
  centred: { textAlign: 'center' },
  unknownOutcome: { gap: 24, paddingVertical: 24 },
});
