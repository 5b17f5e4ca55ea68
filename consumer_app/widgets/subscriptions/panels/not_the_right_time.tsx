import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { caseTimingTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { AppText } from '../../ui_library/text/app_text';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { EditSubscriptionPostpone } from './postpone_panel';
import { EditSubscriptionSkip } from './skip_panel';

interface PanelProps {
  winesResponse: SubscriptionWinesResponse;
}

/** Offers to skip or postpone a case that comes at the wrong time. If both are possible, asks which one. */
export function NotTheRightTime({ winesResponse }: PanelProps) {
  if (!winesResponse.canPostponeSubscription) {
    return <EditSubscriptionSkip winesResponse={winesResponse} />;
  }
  return winesResponse.canSkipSubscription ? (
    <EditSubscriptionSkipOrPostpone winesResponse={winesResponse} />
  ) : (
    <EditSubscriptionPostpone winesResponse={winesResponse} />
  );
}

function EditSubscriptionSkipOrPostpone(props: PanelProps) {
  const switcher = useSwitcher();
  const { heading, postpone, skip, text, title } = texts.choice;
  return (
    <EditSubscriptionSheet
      title={title}
      subtitle={heading}
      closeButton
      button={
        <ButtonPair
          buttons={[
            {
              label: skip,
              type: ButtonType.secondary,
              eventName: 'tap_skip',
              onPressed: () => switcher?.pushReplacement(() => <EditSubscriptionSkip {...props} />),
            },
            {
              label: postpone,
              type: ButtonType.primary,
              eventName: 'tap_postpone',
              onPressed: () =>
                switcher?.pushReplacement(() => <EditSubscriptionPostpone {...props} />),
            },
          ]}
        />
      }
    >
      <AppText>{text}</AppText>
    </EditSubscriptionSheet>
  );
}
