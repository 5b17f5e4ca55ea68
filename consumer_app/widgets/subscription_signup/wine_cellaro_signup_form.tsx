import { StyleSheet, View } from 'react-native';
import type { Address } from '../../model/checkout/address';
import type { Choice } from '../../model/choice';
import type { Subscription } from '../../model/subscription/subscription';
import { SubscriptionFrequency } from '../../model/subscription/subscription_frequency';
import { SubscriptionPricePoint } from '../../model/subscription/subscription_price_point';
import { SubscriptionQuantity } from '../../model/subscription/subscription_quantity';
import type { ChosenSettings } from '../../model/wine_profile/chosen_settings';
import { HeapService } from '../../services/heap_service';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { signupFormTexts as texts } from '../../strings/uk/first_case_texts';
import { sharedSubscriptionTexts } from '../../strings/uk/shared_subscription_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { ConfirmationCheck } from '../ui_library/buttons/confirmation_check';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { useForm } from '../ui_library/fields/use_form';
import { AppText } from '../ui_library/text/app_text';
import { TextContainer } from '../ui_library/text/text_container';

/**
 * Asks for the number of bottles, the price range and the frequency. The numbers and frequencies on offer depend on the
 * delivery address.
 */
export function WineCellaroSignupForm({
  subscription,
  address,
  path,
  title,
  buttonLabel,
  eventName,
  selected = {},
  isPadded = true,
  isBusy = false,
  onButtonTap,
}: {
  subscription: Subscription;
  address: Address | undefined;
  path: string;
  title: string;
  buttonLabel: string;
  eventName: string;
  selected?: Partial<ChosenSettings>;
  /** False if the surrounding page already has horizontal padding. */
  isPadded?: boolean;
  /** True while the next step is loading. */
  isBusy?: boolean;
  onButtonTap: (chosen: ChosenSettings) => void;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const form = useForm({
    choices: {
      quantity: selected.quantity ?? subscription.defaultQuantity(address),
      frequency: selected.frequency ?? subscription.defaultFrequency(address),
      pricePointId: selected.pricePointId ?? subscription.defaultPricePointId,
    },
    onSubmit: onButtonTap,
  });
  const { frequency, pricePointId, quantity } = form.values;

  const setting = (name: keyof ChosenSettings, event: string, property: string) => {
    const { value, onChanged } = form.choice(name);
    return {
      value,
      onChanged(chosen: number | undefined) {
        HeapService.instance().track(`wine_cellaro_signup_select_${event}`, {
          properties: () => ({ [property]: String(chosen), path }),
        });
        onChanged(chosen);
      },
    };
  };

  return (
    <View style={[styles.form, isPadded && { paddingHorizontal }]}>
      <AppText role="displaySmall" isHeading style={styles.title}>
        {title}
      </AppText>
      <Setting
        label={texts.bottles}
        items={SubscriptionQuantity.menuItems(subscription.quantitiesForAddress(address) ?? [])}
        {...setting('quantity', 'quantity', 'quantity')}
      />
      <Setting
        label={texts.prices}
        items={SubscriptionPricePoint.pricePointMenuItems(subscription.pricePoints)}
        {...setting('pricePointId', 'price_point', 'price_point_id')}
      />
      <Setting
        label={texts.frequency}
        items={SubscriptionFrequency.frequencyMenuItems(
          subscription.frequenciesForAddress(address),
          { oneMonthText: sharedSubscriptionTexts.month },
        )}
        {...setting('frequency', 'frequency', 'frequency_id')}
      />
      <TextContainer texts={[texts.changeAnyTime]} />
      <ConfirmationCheck
        builder={({ checked }) => (
          <CustomButton
            type={ButtonType.primary}
            eventName={eventName}
            eventProperties={() => ({
              path,
              selected_quantity: String(quantity),
              selected_frequency: String(frequency),
              selected_price_point_id: String(pricePointId),
            })}
            spendsMoney
            disabled={!checked}
            isBusy={isBusy}
            accessibilityLabel={buttonLabel}
            onPressed={form.submit}
          >
            {buttonLabel}
          </CustomButton>
        )}
      />
    </View>
  );
}

/** A drop-down list below its label. Renders nothing if `items` is empty. */
const Setting = ({
  label,
  items,
  value,
  onChanged,
}: {
  label: string;
  items: readonly Choice<number | undefined>[];
  value: number | undefined;
  onChanged: (value: number | undefined) => void;
}) =>
  items.length > 0 && (
    <View style={styles.setting}>
      <AppText role="titleSmall">{label}</AppText>
      <CustomDropdownButton label={label} items={items} value={value} onChanged={onChanged} />
    </View>
  );

const styles = StyleSheet.create({
  form: { gap: 16, paddingBottom: 16 },
  title: { textAlign: 'center' },
  setting: { gap: 8 },
});
