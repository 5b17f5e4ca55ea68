import { SubscriptionEventSkip } from '../../../blocs/events/bloc_subscription_change_event';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { caseTimingTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { AppText } from '../../ui_library/text/app_text';
import { useSubscriptionChange } from '../use_subscription_change';
import { Refusal } from './choice_field';
import { Confirmation } from './confirmation';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { nameSubscription } from './named_texts';

interface PanelProps {
  winesResponse: SubscriptionWinesResponse;
}

export function EditSubscriptionSkip({ winesResponse }: PanelProps) {
  const switcher = useSwitcher();
  const frame = useSheetFrame();
  const subscription = winesResponse.customerSubscription!;
  const { change, isBusy, refusal } = useSubscriptionChange((outcome) => {
    if (outcome === 'done') switcher?.pushReplacement(() => <EditSubscriptionSkipped />);
  });
  const { confirm, heading, text, title } = texts.skip;
  const eventProperties = () => ({ subscription_name: subscription.subscriptionName });
  return (
    <EditSubscriptionSheet
      title={title}
      subtitle={heading}
      button={
        <ButtonPair
          buttons={[
            {
              label: texts.noThanks,
              type: ButtonType.secondary,
              eventName: 'cancel_skip_subscription',
              eventProperties,
              onPressed: () => !isBusy && frame?.close(),
            },
            {
              label: confirm,
              type: ButtonType.primary,
              eventName: 'skip_subscription',
              eventProperties,
              isBusy,
              onPressed: () => change(new SubscriptionEventSkip(subscription)),
            },
          ]}
        />
      }
    >
      <AppText>{nameSubscription(subscription, text)}</AppText>
      <Refusal>{refusal}</Refusal>
    </EditSubscriptionSheet>
  );
}

const EditSubscriptionSkipped = () => (
  <Confirmation
    title={texts.skip.title}
    heading={texts.skip.done}
    text={texts.skip.doneText}
    eventName="tap_skip_subscription_confirmed"
  />
);
