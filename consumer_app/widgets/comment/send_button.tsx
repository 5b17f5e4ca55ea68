import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';

export interface SendButtonProps {
  label: string;
  eventName: string;
  canSend: boolean;
  isSending: boolean;
  onSend: () => void;
}

export const SendButton = ({ canSend, eventName, isSending, label, onSend }: SendButtonProps) => (
  <CustomButton
    type={ButtonType.primary}
    size={ButtonSize.small}
    eventName={eventName}
    disabled={!canSend}
    isBusy={isSending}
    onPressed={onSend}
    accessibilityLabel={label}
  >
    {label}
  </CustomButton>
);
