import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { orderOfferTexts as texts } from '../../strings/uk/order_offer_texts';
import { signupDetailsTexts } from '../../strings/uk/signup_details_texts';
import { fill } from '../../shared/fill';
import { Progress } from '../checkout/order_progress';
import { useDoubleTapGuard } from '../navigation/double_tap_guard';
import { CoverImage } from '../pictures/cover_image';
import { SubscriptionErrorText } from '../subscription_signup/subscription_error_text';
import type { Signup } from '../subscription_signup/use_signup';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BarPage } from '../ui_library/page/bar_page';
import { AppText } from '../ui_library/text/app_text';
import { useDeclineOnBack } from './use_go_to_confirmation';

/**
 * The layout of a page that makes an offer after an order, usually in the form of a letter. Going back declines the
 * offer and opens the order's confirmation.
 */
export function OfferPage({
  isBusy,
  onDecline,
  children,
}: {
  /** Set while the customer's answer is being sent. */
  isBusy: boolean;
  onDecline: () => void;
  children: ReactNode;
}) {
  useDeclineOnBack(onDecline, isBusy);
  return (
    <BarPage>
      <View style={styles.letter}>{children}</View>
    </BarPage>
  );
}

/**
 * A page that offers a subscription after an order. If the response to the sign-up was lost, hides the offer until the
 * outcome is known.
 */
export function SignupOfferPage({
  signup: { checkAgain, isBusy, status },
  subscription,
  onDecline,
  children,
}: {
  signup: Signup;
  /** The subscription's name. */
  subscription: string;
  onDecline: () => void;
  children: ReactNode;
}) {
  const checking = fill(signupDetailsTexts.checkingText, { subscription });
  return (
    <OfferPage isBusy={isBusy} onDecline={onDecline}>
      {status === 'lost' ? (
        <>
          <Progress title={signupDetailsTexts.checking} text={`${texts.orderIsSafe} ${checking}`} />
          <ConfirmationButton onPressed={onDecline} />
        </>
      ) : status === 'unknown' ? (
        <>
          <SubscriptionErrorText
            subscription={subscription}
            isOutcomeUnknown
            onRetry={checkAgain}
          />
          <AppText>{texts.orderIsSafe}</AppText>
          <ConfirmationButton onPressed={onDecline} />
        </>
      ) : (
        children
      )}
    </OfferPage>
  );
}

/** Opens the order's confirmation without waiting for the outcome of the sign-up: the order is already placed. */
function ConfirmationButton({ onPressed }: { onPressed: () => void }) {
  useDoubleTapGuard();
  return (
    <CustomButton type={ButtonType.primary} eventName="leave_unclear_signup" onPressed={onPressed}>
      {texts.toConfirmation}
    </CustomButton>
  );
}

export const OfferPicture = ({ url }: { url: string }) => (
  <View style={styles.picture}>
    <CoverImage url={url} />
  </View>
);

const styles = StyleSheet.create({
  letter: { gap: 24, paddingVertical: 16 },
  picture: { aspectRatio: 16 / 9, maxHeight: 360, borderRadius: 8, overflow: 'hidden' },
});
