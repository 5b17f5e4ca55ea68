import { subscriptionPanelTexts } from '../../../strings/uk/subscription_panel_texts';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { ButtonPair } from '../../ui_library/buttons/button_pair';
import { AppText } from '../../ui_library/text/app_text';
import { EditSubscriptionSheet } from './edit_subscription_sheet';

const { futureCases, getInTouch, text, title } = subscriptionPanelTexts.locked;
const eventProperties = () => ({ path: 'edit_subscription_address' });

/**
 * Explains that the next case can't be changed any more. Calls `close` with true if the customer wants to change later
 * cases, and with false if they want to contact the shop.
 */
export const EditSubscriptionCaseLocked = ({
  close,
}: {
  close: (changesFutureCases: boolean) => void;
}) => (
  <EditSubscriptionSheet
    title={title}
    closeButton
    button={
      <ButtonPair
        buttons={[
          {
            label: getInTouch,
            type: ButtonType.secondary,
            eventName: 'tap_get_in_touch',
            eventProperties,
            onPressed: () => close(false),
          },
          {
            label: futureCases,
            type: ButtonType.primary,
            eventName: 'tap_change_future_cases',
            eventProperties,
            onPressed: () => close(true),
          },
        ]}
      />
    }
  >
    <AppText>{text}</AppText>
  </EditSubscriptionSheet>
);
