import type { ComponentProps } from 'react';
import { strings } from '../../services/string_service';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { LargeLabel } from '../ui_library/text/large_label';

export function ProceedButton(
  props: Omit<ComponentProps<typeof CustomButton>, 'children' | 'type'>,
) {
  const label = strings.shared.proceedToCheckout;
  return (
    <CustomButton {...props} type={ButtonType.primary} accessibilityLabel={label}>
      <LargeLabel text={label} />
    </CustomButton>
  );
}
