import { SubscriptionEventCancel } from '../../../blocs/events/bloc_subscription_change_event';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { brandBlue } from '../../../shared/app_colors';
import { cancelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSwitcher } from '../../sheet/height_adapting_animated_switcher';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { TickPoints } from '../../subscription_signup/points';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { AppText } from '../../ui_library/text/app_text';
import { useSubscriptionChange } from '../use_subscription_change';
import { cancelTextsFor } from './cancel_texts_for';
import { CancelSubscriptionConfirm } from './cancelled_panel';
import { Refusal } from './choice_field';
import { EditSubscriptionSheet } from './edit_subscription_sheet';
import { nameSubscription, fillFirstName, useFirstName } from './named_texts';

/**
 * Cancels a subscription, after offering to change its settings instead. Then asks for the reason, if the back end has
 * sent a list of reasons.
 */
export function CancelSubscriptionSheetImproved({
  winesResponse: { cancellationReasons, customerSubscription },
}: {
  winesResponse: SubscriptionWinesResponse;
}) {
  const subscription = customerSubscription!;
  const firstName = useFirstName();
  const frame = useSheetFrame();
  const switcher = useSwitcher();
  const { change, isBusy, refusal } = useSubscriptionChange((outcome) => {
    if (outcome !== 'done') return;
    if (!cancellationReasons) return frame?.close();
    switcher?.pushReplacement(() => (
      <CancelSubscriptionConfirm
        customerSubscription={subscription}
        cancellationReasons={cancellationReasons}
      />
    ));
  });
  const { end, lead, points, question } = cancelTextsFor(subscription);
  const eventProperties = () => ({ subscription: subscription.friendlySubscriptionName });
  return (
    <EditSubscriptionSheet
      title={texts.title}
      subtitle={question && nameSubscription(subscription, question)}
      button={
        <ButtonPair
          buttons={[
            {
              label: texts.changeSettings,
              type: ButtonType.secondary,
              color: brandBlue,
              eventName: 'abort_cancel',
              eventProperties,
              onPressed: () => frame?.close(),
            },
            {
              label: texts.cancel,
              type: ButtonType.primary,
              eventName: 'cancel_subscription',
              eventProperties,
              isBusy,
              onPressed: () => change(new SubscriptionEventCancel(subscription)),
            },
          ]}
        />
      }
    >
      {lead !== undefined && (
        <AppText role="titleSmall">
          {fillFirstName(firstName, nameSubscription(subscription, lead))}
        </AppText>
      )}
      {points.length > 0 && <TickPoints points={points.map((text) => ({ text }))} />}
      {end !== undefined && <AppText>{end}</AppText>}
      <Refusal>{refusal}</Refusal>
    </EditSubscriptionSheet>
  );
}
