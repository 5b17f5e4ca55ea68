import type { ComponentProps } from 'react';
import { strings } from '../../services/string_service';
import { AppText } from '../ui_library/app_text';
import { ButtonType } from '../ui_library/button_enums';
import { CustomButton } from '../ui_library/custom_button';
import { ButtonFetchingIndicator } from '../ui_library/fetching_indicator';

/** Leads to the checkout, from wherever it stands. */
export function ProceedButton({
  isLoading = false,
  ...rest
}: Omit<ComponentProps<typeof CustomButton>, 'children' | 'type'> & { isLoading?: boolean }) {
  const label = strings.shared.proceedToCheckout;
  return (
    <CustomButton {...rest} type={ButtonType.primary} accessibilityLabel={label}>
      {isLoading ? (
        <ButtonFetchingIndicator color="white" />
      ) : (
        <AppText
          role="labelLarge"
          allowFontScaling={false}
          style={{ fontSize: 18, color: 'white', textAlign: 'center' }}
        >
          {label}
        </AppText>
      )}
    </CustomButton>
  );
}
