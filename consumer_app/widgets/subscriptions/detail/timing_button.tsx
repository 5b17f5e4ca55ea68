import { SubscriptionEventUnskip } from '../../../blocs/events/bloc_subscription_change_event';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue } from '../../../shared/app_colors';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { Refusal } from '../panels/choice_field';
import { NotTheRightTime } from '../panels/not_the_right_time';
import { showPanels } from '../panels/show_panels';
import { Unskipped } from '../panels/unskipped_panel';
import { useSubscriptionChange } from '../use_subscription_change';

interface ButtonProps {
  winesResponse: SubscriptionWinesResponse;
}

const buttonProps = { type: ButtonType.secondary, size: ButtonSize.small, color: brandBlue };

/** The button for a case that comes at the wrong time. Opens the options to skip or postpone it. */
const NotTheRightTimeButton = ({ winesResponse }: ButtonProps) => (
  <CustomButton
    {...buttonProps}
    eventName="tap_not_right_time"
    onPressed={() =>
      void showPanels(winesResponse, () => <NotTheRightTime winesResponse={winesResponse} />)
    }
  >
    {texts.notTheRightTime}
  </CustomButton>
);

/** The button to skip, postpone or unskip the next case. Renders nothing if none of these is possible. */
export function TimingButton({ winesResponse }: ButtonProps) {
  // Don't move this hook into the "Unskip" button: that button can be unmounted before the outcome of the change
  // arrives.
  const { change, isSaving, refusal } = useSubscriptionChange((outcome) => {
    if (outcome !== 'done') return;
    void showPanels(winesResponse, () => <Unskipped winesResponse={winesResponse} />);
  });
  const { canPostponeSubscription, canSkipSubscription, canUnskipSubscription } = winesResponse;
  const subscription = winesResponse.customerSubscription;
  if (!canPostponeSubscription && !canSkipSubscription && !canUnskipSubscription) return null;
  if (!subscription?.skipped) return <NotTheRightTimeButton winesResponse={winesResponse} />;
  return (
    <>
      <CustomButton
        {...buttonProps}
        eventName="unskip_subscription"
        eventProperties={() => ({ product: subscription.subscriptionName })}
        isBusy={isSaving}
        onPressed={() => change(new SubscriptionEventUnskip(subscription))}
      >
        {texts.unskip}
      </CustomButton>
      <Refusal>{refusal}</Refusal>
    </>
  );
}
