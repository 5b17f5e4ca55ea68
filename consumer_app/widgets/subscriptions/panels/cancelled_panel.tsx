import { useState } from 'react';
import { SubscriptionEventCancelFeedback } from '../../../blocs/events/bloc_subscription_change_event';
import { subscriptionBlocProvider } from '../../../blocs/subscription_bloc';
import { CancellationReason } from '../../../model/subscription/cancellation_reason';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { useProvider } from '../../../shared/provider_container';
import { cancelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import { AppText } from '../../ui_library/text/app_text';
import { cancelTextsFor } from './cancel_texts_for';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { nameSubscription, fillFirstName, useFirstName } from './named_texts';

/** Confirms that a subscription was cancelled, and asks for the reason. */
export function CancelSubscriptionConfirm({
  customerSubscription,
  cancellationReasons,
}: {
  customerSubscription: CustomerSubscription;
  cancellationReasons: readonly CancellationReason[];
}) {
  const bloc = useProvider(subscriptionBlocProvider);
  const firstName = useFirstName();
  const frame = useSheetFrame();
  const [reasonId, setReasonId] = useState<number>();
  const reason = cancellationReasons.find(({ id }) => reasonId !== undefined && id === reasonId);
  const { done, doneTitle } = cancelTextsFor(customerSubscription);
  const submit = () => {
    if (reasonId !== undefined) {
      bloc.emitEvent(
        new SubscriptionEventCancelFeedback(customerSubscription, reasonId, reason?.name),
      );
    }
    frame?.close();
  };
  return (
    <EditSubscriptionSheet
      title={texts.title}
      subtitle={doneTitle}
      button={
        <CustomButton
          type={ButtonType.primary}
          eventName="cancel_feedback"
          eventProperties={() => ({
            subscription: customerSubscription.friendlySubscriptionName,
            cancellationReason: reason?.name,
          })}
          onPressed={submit}
        >
          {texts.submit}
        </CustomButton>
      }
    >
      <AppText>{fillFirstName(firstName, nameSubscription(customerSubscription, done))}</AppText>
      <AppText>{texts.why}</AppText>
      <CustomDropdownButton
        label={texts.reason}
        items={CancellationReason.menuItems(cancellationReasons)}
        value={reasonId}
        onChanged={setReasonId}
      />
    </EditSubscriptionSheet>
  );
}
