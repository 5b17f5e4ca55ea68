import { useState } from 'react';
import { SubscriptionEventGetSubscription } from '../../blocs/events/bloc_subscription_event';
import { Reservations } from '../../blocs/subscription/reservations';
import type { Customer } from '../../model/customer';
import { isForCustomer } from '../../model/product/is_for_customer';
import type { Product } from '../../model/product/product';
import {
  offerToReserve,
  quantitiesToReserve,
  initialQuantity,
} from '../../model/subscription/reservable';
import { brandBlue } from '../../shared/app_colors';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { ratingReservationTexts as texts, ratingTexts } from '../../strings/uk/rating_texts';
import { reservationSheetTexts } from '../../strings/uk/reservation_sheet_texts';
import { fillCount } from '../../shared/fill';
import { beginReservation } from '../reservation/begin_reservation';
import { SheetPage, SheetPageSkeleton } from '../sheet/sheet_page';
import { useSignup } from '../subscription_signup/use_signup';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ButtonPair } from '../ui_library/buttons/button_pair';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { BulletPoint } from '../ui_library/rows/bullet_point';
import { AppText } from '../ui_library/text/app_text';

/** True if the customer can reserve this wine's next vintages, and hasn't done so yet. */
export const canOfferNextVintages = (product: Product, customer: Customer | undefined): boolean =>
  product.mobileCustomerSubscriptions !== undefined &&
  quantitiesToReserve(product).length > 0 &&
  isForCustomer(product, customer) &&
  !Reservations.instance().reservationOf(product);

/** Offers to reserve each new vintage of a wine that the customer would buy again. The back end calls this SVO. */
export function RatePageSvoSignup({
  product,
  onDone,
}: {
  product: Product;
  onDone: (signedUp: boolean) => void;
}) {
  const [bloc] = useState(() => beginReservation(product));
  const { state } = useBlocState(bloc);
  const { checkAgain, isBusy, join, status } = useSignup(bloc);
  useBlocEffect(
    bloc,
    ({ isLoaded, signupConfirmed }) => {
      const { getSubscriptionResponse: terms } = bloc;
      if (signupConfirmed) onDone(true);
      // Customers without a payment card skip this step: a rating must not ask for a card.
      else if (isLoaded && terms && !terms.creditCard) onDone(false);
    },
    { replay: true },
  );

  const eventProperties = () => ({ product: product.name, product_url: product.urlString });
  const quantity = initialQuantity(product);
  const decline = {
    type: ButtonType.secondary,
    color: brandBlue,
    eventName: 'reject_svo_rating_signup',
    eventProperties,
    onPressed: () => onDone(false),
  };

  if (status === 'lost') {
    return (
      <SheetPage
        title={texts.title}
        buttons={
          <CustomButton {...decline} eventName="leave_unclear_signup">
            {ratingTexts.gotIt}
          </CustomButton>
        }
      >
        <AppText>{reservationSheetTexts.lost}</AppText>
        <FetchingIndicator />
      </SheetPage>
    );
  }
  if (state?.hasNetworkFailure || state?.hasPostNetworkFailure) {
    const load = () => bloc.emitEvent(new SubscriptionEventGetSubscription(product));
    const isOutcomeUnknown = status === 'unknown';
    return (
      <SheetPage
        title={texts.title}
        buttons={<CustomButton {...decline}>{texts.noThanks}</CustomButton>}
      >
        <ErrorText
          message={isOutcomeUnknown ? reservationSheetTexts.outcomeUnknown : undefined}
          onTap={isOutcomeUnknown ? checkAgain : load}
        />
      </SheetPage>
    );
  }
  if (isBusy || !bloc.getSubscriptionResponse?.creditCard) return <SheetPageSkeleton />;
  return (
    <SheetPage
      title={texts.title}
      buttons={
        <ButtonPair
          buttons={[
            { ...decline, label: texts.noThanks },
            {
              label: texts.countMeIn,
              type: ButtonType.primary,
              eventName: 'accept_svo_rating_signup',
              eventProperties,
              onPressed: () => join(quantity, offerToReserve(product)),
            },
          ]}
        />
      }
    >
      <AppText role="headlineMedium">{texts.howItWorks}</AppText>
      {texts.points.map((point) => (
        <BulletPoint key={point} text={fillCount(point, quantity)} />
      ))}
    </SheetPage>
  );
}
