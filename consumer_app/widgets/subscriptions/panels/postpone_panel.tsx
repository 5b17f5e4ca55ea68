import { useState } from 'react';
import { SubscriptionEventPostpone } from '../../../blocs/events/bloc_subscription_change_event';
import { BatchMembership } from '../../../model/subscription/batch_membership';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { caseTimingTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useNavigator } from '../../navigation/page_context';
import { showDraggableScrollableSheetOrDialog } from '../../sheet/draggable_sheet';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { AppText } from '../../ui_library/text/app_text';
import { useSubscriptionChange } from '../use_subscription_change';
import { ChoiceField, Refusal } from './choice_field';
import { Confirmation } from './confirmation';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { nameSubscription, fillFirstName, useFirstName } from './named_texts';

interface PanelProps {
  winesResponse: SubscriptionWinesResponse;
}

export function EditSubscriptionPostpone({ winesResponse }: PanelProps) {
  const frame = useSheetFrame();
  const navigator = useNavigator();
  const firstName = useFirstName();
  const subscription = winesResponse.customerSubscription!;
  const { postponeDate, postponeDates = [] } = winesResponse.batchMembership ?? {};
  const dates = BatchMembership.postponeDateMenuItems(postponeDates);
  const [chosen, choose] = useState<number>();
  const { change, isBusy, refusal } = useSubscriptionChange((outcome) => {
    if (outcome !== 'done') return;
    frame?.close();
    void showDraggableScrollableSheetOrDialog(navigator, () => <EditSubscriptionPostponed />);
  });
  const { confirm, heading, label, text, title } = texts.postpone;
  const eventProperties = () => ({ subscription_name: subscription.subscriptionName });
  return (
    <EditSubscriptionSheet
      title={title}
      subtitle={fillFirstName(firstName, nameSubscription(subscription, heading))}
      closeButton
      button={
        <ButtonPair
          buttons={[
            {
              label: texts.noThanks,
              type: ButtonType.secondary,
              eventName: 'cancel_postpone_subscription',
              eventProperties,
              onPressed: () => frame?.close(),
            },
            {
              label: confirm,
              type: ButtonType.primary,
              eventName: 'postpone_subscription',
              eventProperties,
              isBusy,
              disabled: chosen === undefined || chosen === postponeDate,
              onPressed: () =>
                chosen !== undefined && change(new SubscriptionEventPostpone(subscription, chosen)),
            },
          ]}
        />
      }
    >
      <AppText>{text}</AppText>
      <ChoiceField
        label={label}
        items={dates}
        value={chosen ?? postponeDate ?? dates[0]?.value}
        onChanged={choose}
      />
      <Refusal>{refusal}</Refusal>
    </EditSubscriptionSheet>
  );
}

const EditSubscriptionPostponed = () => (
  <Confirmation
    title={texts.postpone.title}
    heading={texts.postpone.done}
    text={texts.postpone.doneText}
    eventName="tap_postpone_subscription_confirmed"
    closeButton
  />
);
