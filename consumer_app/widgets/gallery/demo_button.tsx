import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import type { CustomButtonProps } from '../ui_library/buttons/custom_button';

/** The analytics event for taps on the components in the gallery, which shows all shared components to developers. */
export const demoEvent = 'try_component';

export const DemoButton = (props: Partial<CustomButtonProps>) => (
  <CustomButton eventName={demoEvent} onPressed={() => {}} type={ButtonType.primary} {...props}>
    {props.children}
  </CustomButton>
);
