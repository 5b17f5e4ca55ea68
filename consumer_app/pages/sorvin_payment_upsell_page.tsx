import { StyleSheet, View } from 'react-native';
import type { SorvinPaymentOffer } from '../blocs/order_conf/order_offer';
import { orderRoutes } from '../routes/order_routes';
import { FormatService } from '../services/format_service';
import { SorvinPaymentService } from '../services/sorvin_payment_service';
import { orderOfferTexts, sorvinPaymentLetter as texts } from '../strings/uk/order_offer_texts';
import { fill } from '../shared/fill';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import type { OfferPageProps } from '../widgets/order_offers/accepted_offer';
import { AcceptButton, DeclineButton } from '../widgets/order_offers/offer_buttons';
import { OfferPage } from '../widgets/order_offers/offer_page';
import { useGoToConfirmation } from '../widgets/order_offers/use_go_to_confirmation';
import { UpsellSignature } from '../widgets/subscription_signup/upsell_signature';
import { fillFirstName, useFirstName } from '../widgets/subscriptions/panels/named_texts';
import { BulletPoint, SorvinPaymentBullet } from '../widgets/ui_library/rows/bullet_point';
import { AppText } from '../widgets/ui_library/text/app_text';
import { useChange } from '../widgets/ui_library/use_change';

/** After an order, asks a member to increase their monthly payment. */
export function SorvinPaymentUpsellPage({
  offer,
  orderPlacedResponse,
}: OfferPageProps<SorvinPaymentOffer>) {
  usePageAnalytics({
    pageName: 'sorvin_payment_upsell',
    viewEvent: 'view_sorvin_payment_upsell_page',
  });
  const firstName = useFirstName();

  const goToConfirmation = useGoToConfirmation(
    orderRoutes.sorvinPaymentUpsell,
    orderPlacedResponse,
  );
  const { isBusy, save } = useChange((outcome) => {
    if (outcome === 'done')
      goToConfirmation({ type: 'payment', newMonthlyPayment: offer.newAmount });
  });

  const currency = FormatService.instance().noDecimalCurrencyFormatter;
  const [oldAmount, newAmount] = [
    currency.format(offer.oldAmount),
    currency.format(offer.newAmount),
  ];
  const fillText = (text: string) => fill(fillFirstName(firstName, text), { oldAmount, newAmount });
  const paragraphs = (all: readonly string[]) =>
    all.map((text) => <AppText key={text}>{fillText(text)}</AppText>);
  const eventProperties = () => ({ old_amount: oldAmount, new_amount: newAmount });
  return (
    <OfferPage isBusy={isBusy} onDecline={goToConfirmation}>
      <AppText role="displaySmall" isTitle>
        {fillText(texts.thanks)}
      </AppText>
      <AppText role="headlineMedium">{texts.easier}</AppText>
      {paragraphs(texts.question)}
      <View style={styles.reasons}>
        {texts.reasons.map((reason, index) => (
          <BulletPoint
            key={reason}
            text={fillText(reason)}
            bullet={<SorvinPaymentBullet number={index + 1} />}
          />
        ))}
      </View>
      {paragraphs(texts.closing)}
      <AppText>{orderOfferTexts.cheers}</AppText>
      <UpsellSignature />
      <AcceptButton
        eventName="increase_sorvin_payment_from_upsell"
        eventProperties={eventProperties}
        isBusy={isBusy}
        onPressed={() =>
          save((caller) => SorvinPaymentService.instance().increasePayment(offer.newAmount, caller))
        }
      >
        {texts.accept}
      </AcceptButton>
      <DeclineButton
        eventName="skip_increase_sorvin_payment_upsell"
        eventProperties={eventProperties}
        isBusy={isBusy}
        onPressed={() => goToConfirmation()}
      />
      <AppText>{fillText(texts.postscript)}</AppText>
    </OfferPage>
  );
}

const styles = StyleSheet.create({ reasons: { gap: 16 } });
