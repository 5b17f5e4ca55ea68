import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { SubscriptionFrequency } from '../../../model/subscription/subscription_frequency';
import { SubscriptionPricePoint } from '../../../model/subscription/subscription_price_point';
import { SubscriptionQuantity } from '../../../model/subscription/subscription_quantity';
import { brandBlue } from '../../../shared/app_colors';
import { subscriptionPanelTexts } from '../../../strings/uk/subscription_panel_texts';
import { subscriptionRowTexts as texts } from '../../../strings/uk/subscription_row_texts';
import { chooseCaseSplit } from '../../case_split/case_split_sheet';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../../ui_library/fields/custom_dropdown_button';
import { Separator } from '../../ui_library/rows/separator';
import { AppText } from '../../ui_library/text/app_text';
import { Refusal } from '../panels/choice_field';
import { SaveChangesButton } from '../panels/save_changes_button';
import { useInstructions } from '../use_instructions';

/** Lets the customer change settings of a subscription, such as the number of bottles. Saves all changes together. */
export function SubscriptionInstructions({
  customerSubscription,
}: {
  customerSubscription: CustomerSubscription;
}) {
  const instructions = useInstructions(customerSubscription);
  const { choose, chosen, shown, subscription } = instructions;
  const { frequency, isStelvo, quantity } = subscription;
  const { definedSplitTypes = [], subscriptionNumberOfProducts = [] } = subscription;
  const { pricePoints = [], subscriptionFrequencies = [] } = subscription;
  const savedPricePoint = subscription.selectedPricePoint;

  const chooseSplit = async () => {
    const split = await chooseCaseSplit({
      customerSubscription: subscription,
      quantity: shown.quantity ?? 0,
    });
    if (split) instructions.save(split.customerSubscriptionDefinedSplitTypes);
  };
  return (
    <>
      <AppText role="titleSmall">{texts.instructions}</AppText>
      <AppText>{isStelvo ? texts.aboutReservation : texts.aboutInstructions}</AppText>
      <CustomDropdownButton
        label={subscriptionPanelTexts.quantity.label}
        items={SubscriptionQuantity.menuItems(subscriptionNumberOfProducts)}
        value={shown.quantity}
        onChanged={(value) => choose({ quantity: value })}
      />
      {!isStelvo && subscriptionFrequencies.length > 0 && (
        <CustomDropdownButton
          label={subscriptionPanelTexts.frequency.label}
          items={SubscriptionFrequency.frequencyMenuItems(subscriptionFrequencies)}
          value={shown.frequency}
          onChanged={(value) => choose({ frequency: value })}
        />
      )}
      {!isStelvo && pricePoints.length > 0 && (
        <CustomDropdownButton
          label={subscriptionPanelTexts.pricePoint.label}
          items={SubscriptionPricePoint.pricePointMenuItems(pricePoints)}
          value={chosen.pricePointId ?? savedPricePoint?.id ?? pricePoints[0]?.id}
          onChanged={(value) => choose({ pricePointId: value })}
        />
      )}
      {!isStelvo && definedSplitTypes.length > 0 && (
        <CustomButton
          type={ButtonType.secondary}
          color={brandBlue}
          eventName="open_case_split_bottom_sheet"
          disabled={instructions.isSaving}
          onPressed={() => void chooseSplit()}
        >
          {texts.chooseSplit}
        </CustomButton>
      )}
      <Refusal>{instructions.refusal}</Refusal>
      <SaveChangesButton
        {...instructions}
        eventName="edit_svo_subscription_quantity"
        eventProperties={() => ({
          old_quantity: quantity?.toString(),
          new_quantity: chosen.quantity?.toString(),
          old_frequency: frequency?.toString(),
          new_frequency: chosen.frequency?.toString(),
          old_price_point: savedPricePoint?.formattedPriceRange,
          new_price_point: subscription.getPricePoint(chosen.pricePointId)?.formattedPriceRange,
        })}
        onPressed={() => void (instructions.needsSplit ? chooseSplit() : instructions.save())}
      />
      <Separator />
    </>
  );
}
