import type { ReactNode } from 'react';
import { SubscriptionEventCheckSignup } from '../../blocs/events/bloc_signup_event';
import type { SubscriptionEventPostSubscription } from '../../blocs/events/bloc_signup_event';
import { SubscriptionEventFetchSignupDetails } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { SubscriptionCode } from '../../model/subscription/subscription_code';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { signupDetailsTexts as texts } from '../../strings/uk/signup_details_texts';
import { fill } from '../../shared/fill';
import { Progress } from '../checkout/order_progress';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import type { CustomButtonProps } from '../ui_library/buttons/custom_button';
import { ErrorText } from '../ui_library/messages/error_text';
import { BarPage } from '../ui_library/page/bar_page';
import { BottomBar } from '../ui_library/page/bottom_bar';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { SignupDetailsView } from './signup_details_view';
import type { JoinableSubscription } from './signup_details_view';
import { SubscriptionErrorText } from './subscription_error_text';
import { useHeaderPicture } from './use_header_picture';
import { useSignupChoices } from './use_signup_choices';
import { useSignupOutcome } from './use_signup_outcome';
import type { SignupThanks } from './use_signup_outcome';

/** The ids of the subscription to join, and of its address and card. */
export interface SignupIds {
  readonly subscriptionId: number | undefined;
  readonly addressId: number | undefined;
  readonly cardId: number | undefined;
}

const load = (code: SubscriptionCode) =>
  new SubscriptionEventFetchSignupDetails(code, { fetchCards: true, fetchAddresses: true });

/** The page on which the customer confirms the address, card and price of a subscription, and joins it. */
export function SignupDetailsPage({
  offer,
  picture,
  header,
  confirmEvent,
  createEvent,
  thanksPage,
}: {
  offer: JoinableSubscription;
  picture: string;
  header: ReactNode;
  confirmEvent: Pick<CustomButtonProps, 'eventName' | 'eventProperties'>;
  createEvent: (ids: SignupIds) => SubscriptionEventPostSubscription;
  thanksPage: SignupThanks;
}) {
  const bloc = useOwnedBloc(
    () => new SubscriptionBloc(),
    () => load(offer.code),
  );
  const { state } = useBlocState(bloc);
  const { addresses, cards, isIncomplete, subscription } = bloc.signupDetails;
  const { status } = bloc.signups;
  const choices = useSignupChoices(bloc, offer);
  const { address, card, isAddressSuitable, price } = choices;
  const hasPicture = useHeaderPicture(picture);

  const isInFlight = useSignupOutcome(bloc, choices, thanksPage);

  const isReady = hasPicture && !isInFlight;
  const hasFailed = status === 'failed' || status === 'unknown';
  const canJoin =
    card && isAddressSuitable && (price || !offer.tempCart) && !state?.isFetchingSignupDetails;
  const confirmButton = (
    <CustomButton
      {...confirmEvent}
      spendsMoney
      type={ButtonType.primary}
      disabled={!canJoin}
      onPressed={() => {
        const ids = { subscriptionId: subscription?.id, addressId: address?.id };
        bloc.emitEvent(createEvent({ ...ids, cardId: card?.id }));
      }}
    >
      {texts.signUp}
    </CustomButton>
  );
  const content = () => {
    if (status === 'lost') {
      const text = fill(texts.checkingText, { subscription: offer.name });
      return <Progress title={texts.checking} text={text} />;
    }
    if (!isReady) return <FetchingIndicator />;
    if (hasFailed) {
      const isOutcomeUnknown = status === 'unknown';
      return (
        <SubscriptionErrorText
          subscription={offer.name}
          isOutcomeUnknown={isOutcomeUnknown}
          onRetry={() =>
            bloc.emitEvent(isOutcomeUnknown ? new SubscriptionEventCheckSignup() : load(offer.code))
          }
        />
      );
    }
    if (subscription && addresses && cards) {
      return (
        <>
          {header}
          <SignupDetailsView
            bloc={bloc}
            offer={offer}
            choices={choices}
            confirmButton={confirmButton}
          />
        </>
      );
    }
    return isIncomplete ? (
      <ErrorText onTap={() => bloc.emitEvent(load(offer.code))} />
    ) : (
      <FetchingIndicator />
    );
  };
  const isShown = isReady && !hasFailed && subscription && addresses && cards;
  return (
    <BarPage
      title={status === 'lost' ? undefined : texts.title}
      hasBackButton={!isInFlight}
      isPadded={status === 'lost'}
      footer={isShown && <BottomBar>{confirmButton}</BottomBar>}
    >
      {content()}
    </BarPage>
  );
}
