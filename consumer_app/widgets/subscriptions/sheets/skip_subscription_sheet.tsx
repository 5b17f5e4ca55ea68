import { SubscriptionEventSkip } from '../../../blocs/events/bloc_subscription_change_event';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { brandBlue } from '../../../shared/app_colors';
import { caseTimingTexts } from '../../../strings/uk/subscription_panel_texts';
import { fill } from '../../../shared/fill';
import { TitledSheet } from '../../sheet/titled_sheet';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { Refusal } from '../panels/choice_field';
import { nameSubscription, fillFirstName, useFirstName } from '../panels/named_texts';
import { useSubscriptionChange } from '../use_subscription_change';

const texts = caseTimingTexts.skipSheet;

interface SheetProps {
  subscription: CustomerSubscription;
  close: (isSkipped: boolean) => void;
}

/**
 * Asks whether to skip the next case. Returns true if it was skipped, and false if the customer keeps it. If they
 * dismissed the sheet, returns `undefined`, even if the case was skipped before that.
 */
export const skipNextCase = (subscription: CustomerSubscription) =>
  showVariableModalBottomSheet<boolean>((close) => (
    <SkipSubscriptionSheet subscription={subscription} close={close} />
  ));

function SkipSubscriptionSheet(props: SheetProps) {
  const { close, subscription } = props;
  const { change, isSaving, outcome, refusal } = useSubscriptionChange();
  const eventProperties = () => ({ subscription_name: subscription.subscriptionName });
  if (outcome === 'done') return <SkipSubscriptionConfirmedSheet {...props} />;
  return (
    <TitledSheet title={nameSubscription(subscription, texts.question)}>
      <Refusal>{refusal}</Refusal>
      <CustomButton
        type={ButtonType.primary}
        eventName="skip_subscription"
        eventProperties={eventProperties}
        isBusy={isSaving}
        onPressed={() => change(new SubscriptionEventSkip(subscription))}
      >
        {texts.confirm}
      </CustomButton>
      <Separator />
      <CustomButton
        type={ButtonType.secondary}
        color={brandBlue}
        eventName="cancel_skip_subscription"
        eventProperties={eventProperties}
        disabled={isSaving}
        onPressed={() => close(false)}
      >
        {texts.keep}
      </CustomButton>
    </TitledSheet>
  );
}

function SkipSubscriptionConfirmedSheet({ close, subscription }: SheetProps) {
  const firstName = useFirstName();
  const wine = subscription.mobileProduct?.familyName;
  return (
    <TitledSheet
      title={fillFirstName(firstName, nameSubscription(subscription, texts.done))}
      role="headlineMedium"
    >
      <AppText>{wine ? fill(texts.doneTextOf, { wine }) : texts.doneText}</AppText>
      <CustomButton
        type={ButtonType.primary}
        eventName="dismiss_subscription_skipped_sheet"
        onPressed={() => close(true)}
      >
        {texts.thanks}
      </CustomButton>
    </TitledSheet>
  );
}
