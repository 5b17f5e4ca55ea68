import { View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { isForCustomer } from '../../model/product/is_for_customer';
import { strings } from '../../services/string_service';
import { brandBlue } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { orderOfferTexts as texts } from '../../strings/uk/order_offer_texts';
import { customerProvider } from '../../top_level_providers';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ConfirmationCheck } from '../ui_library/buttons/confirmation_check';
import type { Agreement } from '../ui_library/buttons/confirmation_check';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Separator } from '../ui_library/rows/separator';
import { AppText } from '../ui_library/text/app_text';
import type { Signup } from '../subscription_signup/use_signup';

interface ChoiceProps {
  readonly eventName: string;
  readonly eventProperties?: () => EventProperties;
  readonly onPressed: () => void;
}

/** Accepts the offer. Ignores further presses while saving. */
export const AcceptButton = ({
  isBusy,
  disabled = false,
  children,
  ...button
}: ChoiceProps & { isBusy: boolean; disabled?: boolean; children: string }) => (
  <CustomButton
    {...button}
    spendsMoney
    type={ButtonType.primary}
    disabled={disabled}
    isBusy={isBusy}
    accessibilityLabel={children}
  >
    {children}
  </CustomButton>
);

/** Declines the offer. Works offline, too, because it sends nothing. */
export const DeclineButton = ({ isBusy, ...button }: ChoiceProps & { isBusy: boolean }) => (
  <>
    <Separator />
    <CustomButton {...button} type={ButtonType.secondary} color={brandBlue} disabled={isBusy}>
      {texts.noThanks}
    </CustomButton>
  </>
);

/**
 * Shows that the sign-up has failed. Place it beside the button: the page may be scrolled so far that an error at the
 * top would be invisible.
 */
export const SignupFailure = ({ signup: { status } }: { signup: Signup }) =>
  status === 'failed' && (
    <View aria-live="polite">
      <AppText>{texts.notSignedUp}</AppText>
    </View>
  );

/**
 * Signs the customer up. Disabled for non-members if `isForMembers` is set. In the USA, also disabled until the
 * customer accepts the `agreement`.
 */
export function JoinButton({
  signup,
  isForMembers = false,
  agreement,
  children,
  ...button
}: ChoiceProps & {
  signup: Signup;
  isForMembers?: boolean | undefined;
  agreement?: Agreement;
  children: string;
}) {
  const customer = useProvider(customerProvider);
  const canJoin = isForCustomer({ sorvinOnly: isForMembers }, customer);
  return (
    <>
      <SignupFailure signup={signup} />
      <ConfirmationCheck
        {...agreement}
        builder={({ checked }) => (
          <AcceptButton {...button} isBusy={signup.isBusy} disabled={!checked || !canJoin}>
            {canJoin ? children : strings.product.sorvinExclusive}
          </AcceptButton>
        )}
      />
    </>
  );
}
