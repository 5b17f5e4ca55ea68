import type { WineCellaroOffer } from '../blocs/order_conf/order_offer';
import { orderRoutes } from '../routes/order_routes';
import { wineCellaroLetter as texts } from '../strings/uk/order_offer_texts';
import { wineCellaroDetailsTexts } from '../strings/uk/signup_details_texts';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import type { OfferPageProps } from '../widgets/order_offers/accepted_offer';
import { DeclineButton, SignupFailure } from '../widgets/order_offers/offer_buttons';
import { SignupOfferPage } from '../widgets/order_offers/offer_page';
import { useOfferSignup } from '../widgets/order_offers/use_offer_signup';
import { useGoToConfirmation } from '../widgets/order_offers/use_go_to_confirmation';
import { useOnJoined } from '../widgets/subscription_signup/use_signup';
import { TickPoints } from '../widgets/subscription_signup/points';
import { WineCellaroSignupForm } from '../widgets/subscription_signup/wine_cellaro_signup_form';
import { fillFirstName, useFirstName } from '../widgets/subscriptions/panels/named_texts';
import { AppText } from '../widgets/ui_library/text/app_text';

/** After an order, offers Wine Cellaro, the subscription to regular cases of wine. */
export function WineCellaroUpsellPage({
  offer: { address, addresses, subscription },
  orderPlacedResponse,
}: OfferPageProps<WineCellaroOffer>) {
  usePageAnalytics({ pageName: 'wine_cellaro_upsell', viewEvent: 'view_wine_cellaro_upsell_page' });
  const firstName = useFirstName();

  const goToConfirmation = useGoToConfirmation(orderRoutes.wineCellaroUpsell, orderPlacedResponse);
  const signup = useOfferSignup();
  const { isBusy, join } = signup;
  useOnJoined(signup, (subscriptionWines) => {
    // Show the subscription's own address. An earlier sign-up whose response was lost may have created the
    // subscription, with another address than `address`.
    const shipAddressId = subscriptionWines?.customerSubscription?.shipAddressId ?? address.id;
    const shownAddress = addresses.find(({ id }) => id === shipAddressId);
    goToConfirmation({ type: 'wineCellaro', subscriptionWines, address: shownAddress });
  });
  return (
    <SignupOfferPage
      signup={signup}
      subscription={wineCellaroDetailsTexts.subscription}
      onDecline={goToConfirmation}
    >
      <AppText role="headlineMedium" isTitle>
        {fillFirstName(firstName, texts.title)}
      </AppText>
      <AppText>{texts.description}</AppText>
      <TickPoints points={texts.points} />
      <WineCellaroSignupForm
        subscription={subscription}
        address={address}
        path="wine_cellaro_upsell"
        title={fillFirstName(firstName, texts.settings)}
        buttonLabel={texts.signUp}
        eventName="wine_cellaro_signup"
        isPadded={false}
        isBusy={isBusy}
        onButtonTap={({ frequency, pricePointId, quantity = 0 }) =>
          join(quantity, {
            subscriptionId: subscription.id,
            frequency,
            pricePointId,
            addressId: address.id,
            fetchSubscription: true,
          })
        }
      />
      <SignupFailure signup={signup} />
      <DeclineButton
        eventName="skip_wine_cellaro_upsell"
        isBusy={isBusy}
        onPressed={() => goToConfirmation()}
      />
    </SignupOfferPage>
  );
}
