import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import {
  deliveryAndPaymentTexts as texts,
  subscriptionPanelTexts,
} from '../../../strings/uk/subscription_panel_texts';
import { TitledSheet } from '../../sheet/titled_sheet';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { ButtonType } from '../../ui_library/buttons/button_enums';
import { CustomButton } from '../../ui_library/buttons/custom_button';
import { AppText } from '../../ui_library/text/app_text';
import { Refusal } from '../panels/choice_field';
import { AddAddressLink, AddCardLink, AddressField, CardField } from '../panels/delivery_fields';
import { useDeliveryEdit } from '../use_delivery_edit';

interface SheetProps {
  /** Whether the changes apply to the next case only, or to all cases of the subscription. */
  scope: 'nextCase' | 'subscription';
  customerSubscription: CustomerSubscription;
}

/** Opens a sheet to change the delivery address and the payment card together. Returns true after they were saved. */
export const changeDeliveryAndPayment = (props: SheetProps) =>
  showVariableModalBottomSheet<boolean>((close) => (
    <DeliveryAndPaymentSheet {...props} close={close} />
  ));

function DeliveryAndPaymentSheet({
  scope,
  customerSubscription,
  close,
}: SheetProps & { close: (isSaved: boolean) => void }) {
  const delivery = useDeliveryEdit(scope, customerSubscription, (outcome) => {
    if (outcome === 'done') close(true);
  });
  const { addresses, canSave, cards, isBusy, refusal, reload, shown } = delivery;
  return (
    <TitledSheet title={texts.title}>
      {scope === 'nextCase' && <AppText>{texts.nextCaseOnly}</AppText>}
      <AddressField
        label={texts.address}
        addresses={addresses}
        value={shown.shippingAddress}
        hasError={refusal !== undefined}
        onChanged={(shippingAddress) => delivery.choose({ shippingAddress })}
      />
      <AddAddressLink isGrey onAdded={reload} />
      <CardField
        label={texts.card}
        hint={texts.selectCard}
        cards={cards}
        value={shown.card}
        hasError={refusal !== undefined && !delivery.isAddressRefused}
        onChanged={(card) => delivery.choose({ card })}
      />
      <AddCardLink isGrey keepOpenOnFailure onAdded={reload} />
      <Refusal>{refusal}</Refusal>
      <CustomButton
        type={ButtonType.primary}
        eventName="update_subscription_details"
        disabled={!canSave && !isBusy}
        isBusy={isBusy}
        onPressed={() => delivery.save()}
      >
        {subscriptionPanelTexts.save}
      </CustomButton>
    </TitledSheet>
  );
}
