import type { StyleProp, ViewStyle } from 'react-native';
import { deploymentSettings } from '../../deployment_settings';
import { operatingSystem } from '../../platform/operating_system';
import { strings } from '../../services/string_service';
import { facebookBlue } from '../../shared/app_colors';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';

export const hasFacebookLogin = (): boolean =>
  operatingSystem.name === 'android' && Boolean(deploymentSettings.facebookAppId);

/** The button to sign in by Facebook. Render it only if `hasFacebookLogin` is true. */
export function FacebookButton({
  eventName,
  isLoggingIn,
  onPressed,
  style,
}: {
  eventName: string;
  isLoggingIn: boolean;
  onPressed: () => void;
  style: StyleProp<ViewStyle>;
}) {
  return (
    <CustomButton
      type={ButtonType.primary}
      color={facebookBlue}
      eventName={eventName}
      onPressed={onPressed}
      isBusy={isLoggingIn}
      accessibilityLabel={strings.shared.logInWithFacebook}
      style={style}
    >
      {strings.shared.logInWithFacebook}
    </CustomButton>
  );
}
