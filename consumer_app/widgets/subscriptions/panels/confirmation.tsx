import { caseTimingTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { useSheetFrame } from '../../sheet/sheet_frame';
import { ButtonSize, ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { AppText } from '../../ui_library/text/app_text';
import { EditSubscriptionSheet } from './edit_subscription_sheet';

/** Confirms a change. The button closes the sheet. */
export function Confirmation({
  title,
  heading,
  text,
  eventName,
  closeButton = false,
}: {
  title: string;
  heading: string;
  text: string;
  eventName: string;
  closeButton?: boolean;
}) {
  const frame = useSheetFrame();
  return (
    <EditSubscriptionSheet
      title={title}
      subtitle={heading}
      closeButton={closeButton}
      button={
        <CustomButton
          type={ButtonType.primary}
          size={ButtonSize.smallMedium}
          eventName={eventName}
          onPressed={() => frame?.close()}
        >
          {texts.thanks}
        </CustomButton>
      }
    >
      <AppText>{text}</AppText>
    </EditSubscriptionSheet>
  );
}
