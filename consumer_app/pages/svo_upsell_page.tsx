import { StyleSheet, View } from 'react-native';
import { fonts } from '../app_theme_data';
import type { SvoOffer } from '../blocs/order_conf/order_offer';
import type { Product } from '../model/product/product';
import { initialQuantity } from '../model/subscription/reservable';
import { orderRoutes } from '../routes/order_routes';
import { ImageService } from '../services/image_service';
import { orderOfferTexts, svoLetter as texts } from '../strings/uk/order_offer_texts';
import { fill } from '../shared/fill';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { SupportLinks } from '../widgets/ui_library/text/support_links';
import type { OfferPageProps } from '../widgets/order_offers/accepted_offer';
import { DeclineButton, JoinButton } from '../widgets/order_offers/offer_buttons';
import { OfferPicture, SignupOfferPage } from '../widgets/order_offers/offer_page';
import { useOfferSignup } from '../widgets/order_offers/use_offer_signup';
import { useGoToConfirmation } from '../widgets/order_offers/use_go_to_confirmation';
import { useOnJoined } from '../widgets/subscription_signup/use_signup';
import { UpsellSignature } from '../widgets/subscription_signup/upsell_signature';
import { fillFirstName, useFirstName } from '../widgets/subscriptions/panels/named_texts';
import { BulletPoint } from '../widgets/ui_library/rows/bullet_point';
import { AppText } from '../widgets/ui_library/text/app_text';

const propertiesOf = ({ id, name, urlString }: Product) => ({
  product: name,
  product_id: id?.toString(),
  product_url: urlString,
});

/**
 * After an order, offers to reserve each new vintage of a wine from that order. The back end calls reservations SVO.
 */
export function SvoUpsellPage({
  eventPath,
  offer: { details, product, quantity = 1, terms },
  orderPlacedResponse,
}: OfferPageProps<SvoOffer>) {
  const { familyName = '', name: productName = '', urlString = '' } = product;
  usePageAnalytics({
    pageName: 'svo_upsell',
    pageUrl: urlString,
    viewEvent: 'view_svo_upsell_page',
    viewProperties: () => ({ event_path: eventPath }),
  });

  const goToConfirmation = useGoToConfirmation(orderRoutes.svoUpsell, orderPlacedResponse);
  const signup = useOfferSignup();
  const { isBusy, join } = signup;
  useOnJoined(signup, () => goToConfirmation({ type: 'svo', productName: familyName }));

  const firstName = useFirstName();
  const bottleCount =
    quantity === 1 ? texts.oneBottle : fill(texts.bottles, { count: String(quantity) });
  const fillText = (text: string) =>
    fill(fillFirstName(firstName, text), { bottleCount, familyName, productName });
  const date = details.formattedNextAvailableDate;
  const eventProperties = () => propertiesOf(product);
  return (
    <SignupOfferPage signup={signup} subscription={familyName} onDecline={goToConfirmation}>
      <AppText role="headlineMedium" isTitle>
        {fillText(texts.title)}
      </AppText>
      <OfferPicture url={ImageService.instance().productBackground(urlString)} />
      <AppText>{fillText(texts.hello)}</AppText>
      <AppText>{fillText(texts.idea)}</AppText>
      <View style={styles.points}>
        {texts.points.map((point) => (
          <BulletPoint key={point} text={point} />
        ))}
      </View>
      <AppText>{fillText(texts.question)}</AppText>
      {date !== undefined && <AppText>{fill(texts.nextVintage, { date })}</AppText>}
      <AppText>{orderOfferTexts.cheers}</AppText>
      <UpsellSignature />
      <JoinButton
        eventName="svo_upsell_signup"
        eventProperties={eventProperties}
        signup={signup}
        isForMembers={product.sorvinOnly}
        onPressed={() =>
          join(initialQuantity({ mobileSubscriptionProducts: [terms] }), {
            subscriptionProduct: terms,
            productId: product.id,
          })
        }
      >
        {orderOfferTexts.countMeIn}
      </JoinButton>
      <SupportLinks text={texts.postscript} path="svo_upsell_page" />
      <AppText style={{ fontFamily: fonts.robotoBold }}>{texts.note}</AppText>
      <DeclineButton
        eventName="skip_svo_upsell"
        eventProperties={eventProperties}
        isBusy={isBusy}
        onPressed={() => goToConfirmation()}
      />
    </SignupOfferPage>
  );
}

const styles = StyleSheet.create({ points: { gap: 16 } });
