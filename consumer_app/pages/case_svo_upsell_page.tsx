import type { CaseSvoOffer } from '../blocs/order_conf/order_offer';
import { frequencyInWords } from '../model/subscription/edit_panel';
import type { SubscriptionUpsellProduct } from '../model/subscription/subscription_upsell_product';
import { orderRoutes } from '../routes/order_routes';
import { AuthService } from '../services/auth_service';
import { caseClubLetters } from '../strings/uk/case_club_letters';
import { fill } from '../shared/fill';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import type { OfferPageProps } from '../widgets/order_offers/accepted_offer';
import { CaseClubOfferPage } from '../widgets/order_offers/case_club_offer_page';
import { DeclineButton, JoinButton } from '../widgets/order_offers/offer_buttons';
import { SignupOfferPage } from '../widgets/order_offers/offer_page';
import { useOfferSignup } from '../widgets/order_offers/use_offer_signup';
import { useGoToConfirmation } from '../widgets/order_offers/use_go_to_confirmation';
import { useOnJoined } from '../widgets/subscription_signup/use_signup';

const propertiesOf = (product: SubscriptionUpsellProduct) => ({
  subscription_id: product.subscriptionId?.toString(),
  product_name: product.productName,
  product_identifier: product.productIdentifier.toString(),
});

/** Offers a subscription to a wine club after an order. The back end calls such subscriptions SVO. */
export function CaseSvoUpsellPage({
  eventPath,
  offer: { isForMembers, upsellProduct },
  orderPlacedResponse,
}: OfferPageProps<CaseSvoOffer>) {
  const { productName, upsellTemplate } = upsellProduct;
  usePageAnalytics({
    pageName: 'case_svo_upsell',
    pageUrl: productName,
    viewEvent: 'view_case_svo_upsell_page',
    viewProperties: () => ({ ...propertiesOf(upsellProduct), event_path: eventPath }),
  });
  const content = caseClubLetters[upsellTemplate];
  const website = AuthService.instance().defaultWebsiteHost;
  const eventProperties = () => propertiesOf(upsellProduct);

  const goToConfirmation = useGoToConfirmation(orderRoutes.caseSvoUpsell, orderPlacedResponse);
  const signup = useOfferSignup();
  const { isBusy, join } = signup;
  useOnJoined(signup, () => goToConfirmation({ type: 'club', content }));

  const accept = () =>
    join(1, {
      subscriptionUpsellProduct: upsellProduct,
      productIdentifierTypeId: 1,
      frequency: frequencyInWords,
    });
  return (
    <SignupOfferPage signup={signup} subscription={productName ?? ''} onDecline={goToConfirmation}>
      <CaseClubOfferPage content={content} productName={productName}>
        <JoinButton
          eventName="case_svo_upsell_signup"
          eventProperties={eventProperties}
          signup={signup}
          isForMembers={isForMembers}
          agreement={{
            text: content.agreementText && fill(content.agreementText, { website }),
            label: content.agreementLabel,
          }}
          onPressed={accept}
        >
          {content.buttonText}
        </JoinButton>
      </CaseClubOfferPage>
      <DeclineButton
        eventName="skip_case_svo_upsell"
        eventProperties={eventProperties}
        isBusy={isBusy}
        onPressed={() => goToConfirmation()}
      />
    </SignupOfferPage>
  );
}
