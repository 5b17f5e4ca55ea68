import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { coreRoutes } from '../../../routes/core_routes';
import { brandBlue } from '../../../shared/app_colors';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';

const look = {
  type: ButtonType.secondary,
  size: ButtonSize.small,
  color: brandBlue,
  onPressed: () => void rootNavigator.push(coreRoutes.notAvailable, {}),
};

/** For a case that comes at the wrong time. */
const NotTheRightTimeButton = () => (
  <CustomButton {...look} eventName="tap_not_right_time">
    {texts.notTheRightTime}
  </CustomButton>
);

const UnskipButton = ({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) => (
  <CustomButton
    {...look}
    eventName="unskip_subscription"
    eventProperties={() => ({ product: winesResponse.customerSubscription?.subscriptionName })}
  >
    {texts.unskip}
  </CustomButton>
);

/** What the customer can do about the time of the next case, if anything. */
export function TimingButton({ winesResponse }: { winesResponse: SubscriptionWinesResponse }) {
  const { canPostponeSubscription, canSkipSubscription, canUnskipSubscription } = winesResponse;
  if (!canPostponeSubscription && !canSkipSubscription && !canUnskipSubscription) return null;
  return winesResponse.customerSubscription?.skipped ? (
    <UnskipButton winesResponse={winesResponse} />
  ) : (
    <NotTheRightTimeButton />
  );
}
