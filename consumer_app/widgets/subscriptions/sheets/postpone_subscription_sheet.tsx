import { useState } from 'react';
import { SubscriptionEventPostpone } from '../../../blocs/events/bloc_subscription_change_event';
import { BatchMembership } from '../../../model/subscription/batch_membership';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import {
  caseTimingTexts,
  subscriptionPanelTexts,
} from '../../../strings/uk/subscription_panel_texts';
import { postponeSheetTexts as texts } from '../../../strings/uk/subscription_row_texts';
import { TitledSheet } from '../../sheet/titled_sheet';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { Refusal } from '../panels/choice_field';
import { useSubscriptionChange } from '../use_subscription_change';

interface SheetProps {
  subscription: CustomerSubscription;
  winesResponse: SubscriptionWinesResponse;
}

export const postponeNextCase = (props: SheetProps) =>
  showVariableModalBottomSheet((close) => (
    <PostponeSubscriptionSheet {...props} close={() => close()} />
  ));

function PostponeSubscriptionSheet({
  close,
  subscription,
  winesResponse,
}: SheetProps & { close: () => void }) {
  const [picked, pick] = useState<number>();
  const { change, isBusy, refusal } = useSubscriptionChange((settled) => {
    if (settled === 'done') close();
  });
  const { postponeDate, postponeDates = [] } = winesResponse.batchMembership ?? {};
  const dates = BatchMembership.postponeDateMenuItems(postponeDates);
  const date = picked ?? postponeDate ?? dates[0]?.value;
  return (
    <TitledSheet title={texts.title}>
      <AppText role="titleSmall">{subscription.friendlySubscriptionName}</AppText>
      <AppText>{texts.question}</AppText>
      <CustomDropdownButton
        label={caseTimingTexts.postpone.label}
        hint={texts.hint}
        items={dates}
        value={date}
        onChanged={pick}
      />
      <AppText role="titleSmall">{texts.warning}</AppText>
      <Refusal>{refusal}</Refusal>
      <Separator />
      <CustomButton
        type={ButtonType.primary}
        eventName="postpone_subscription"
        eventProperties={() => ({ subscription_name: subscription.subscriptionName })}
        disabled={date === undefined}
        isBusy={isBusy}
        onPressed={() =>
          date !== undefined && change(new SubscriptionEventPostpone(subscription, date))
        }
      >
        {subscriptionPanelTexts.save}
      </CustomButton>
    </TitledSheet>
  );
}
