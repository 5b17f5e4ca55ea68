import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { SubscriptionTerms } from '../../model/checkout/address';
import type { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import type { SubscriptionCode } from '../../model/subscription/subscription_code';
import { signupDetailsTexts as texts } from '../../strings/uk/signup_details_texts';
import { signupTexts } from '../../strings/uk/signup_texts';
import { fill } from '../../shared/fill';
import { PriceBreakdown } from '../basket/price_breakdown';
import { LoadableView } from '../ui_library/page/loadable_view';
import { PaddedElement } from '../ui_library/page/padded_element';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import { TextContainer } from '../ui_library/text/text_container';
import { DeliveryAndPayment } from './delivery_and_payment';
import type { SignupEvents } from './delivery_and_payment';
import { Faqs } from './faqs';
import type { Question } from './faqs';
import type { SignupChoices } from './use_signup_choices';

/** A subscription that the customer is about to join, with the texts of its page. */
export interface JoinableSubscription {
  readonly code: SubscriptionCode;
  readonly name: string;
  readonly terms: Required<SubscriptionTerms>;
  /**
   * The first case, with the price to show until the delivery address is known. The page then loads the price for that
   * address. `undefined` if the customer joins without a first case.
   */
  readonly tempCart?: WineCellaroCart | undefined;
  readonly subscriptionSummary: string;
  readonly changeAnyTime: string;
  readonly questions: readonly Question[];
  readonly events: SignupEvents;
}

/** A hyphen and an invisible character that prevents a line break, to keep a price range on one line. */
const unbreakableHyphen = '-\u2060';

/** Everything that the customer confirms before they join a subscription. */
export function SignupDetailsView({
  bloc,
  offer,
  choices,
  confirmButton,
}: {
  bloc: SubscriptionBloc;
  offer: JoinableSubscription;
  choices: SignupChoices;
  confirmButton: ReactNode;
}) {
  const { code, events, name, tempCart, subscriptionSummary } = offer;
  return (
    <>
      <PaddedElement style={styles.details}>
        <AppText role="displaySmall">{subscriptionSummary.replace('-', unbreakableHyphen)}</AppText>
        <AppText role="displaySmall">{texts.confirm}</AppText>
        <AppText>{fill(texts.forAllOrders, { subscription: name })}</AppText>
        <DeliveryAndPayment bloc={bloc} code={code} choices={choices} events={events} />
        {tempCart && (
          <>
            <LoadableView
              data={choices.address ? choices.price : tempCart}
              hasFailed={choices.hasPriceFailed}
              skeleton={<FetchingIndicator />}
              onRetry={choices.loadPrice}
            >
              {(cart) => <PriceBreakdown cart={cart} />}
            </LoadableView>
            <Separator />
          </>
        )}
        <TextContainer texts={[offer.changeAnyTime]} />
        {confirmButton}
        <AppText role="displaySmall" isHeading style={styles.questions}>
          {signupTexts.questions}
        </AppText>
      </PaddedElement>
      <Faqs questions={offer.questions} />
    </>
  );
}

const styles = StyleSheet.create({
  details: { paddingTop: 24, paddingBottom: 16, gap: 16 },
  questions: { marginTop: 24 },
});
