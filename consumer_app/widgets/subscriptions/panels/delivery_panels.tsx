import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { subscriptionPanelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { CheckBoxRow } from '../../ui_library/fields/check_box';
import { useDeliveryEdit } from '../use_delivery_edit';
import { Refusal } from './choice_field';
import { AddAddressLink, AddCardLink, AddressField, CardField } from './delivery_fields';
import { EditSubscriptionSheet, Question } from './edit_subscription_sheet';
import { SaveChangesButton } from './save_changes_button';

interface PanelProps {
  customerSubscription: CustomerSubscription;
}

type Delivery = ReturnType<typeof useDeliveryEdit>;

/** A panel to change the delivery address. */
export function EditSubscriptionAddress({ customerSubscription }: PanelProps) {
  const delivery = useDeliveryEdit('address', customerSubscription);
  const { addresses, refusal, reload, shown } = delivery;
  return (
    <EditSubscriptionSheet
      title={texts.address.title}
      closeButton
      button={<SaveDeliveryButton delivery={delivery} />}
    >
      <Question icon="address">{texts.address.question}</Question>
      <AddressField
        label={texts.address.label}
        addresses={addresses}
        value={shown.shippingAddress}
        hasError={refusal !== undefined}
        onChanged={(shippingAddress) => delivery.choose({ shippingAddress })}
      />
      <Refusal>{refusal}</Refusal>
      <AddAddressLink onAdded={reload} />
      <ForAllDeliveries delivery={delivery} />
    </EditSubscriptionSheet>
  );
}

/** A panel to change the payment card and its billing address. */
export function EditSubscriptionCreditCard({ customerSubscription }: PanelProps) {
  const delivery = useDeliveryEdit('card', customerSubscription);
  const { addresses, cards, outcome, refusal, reload, shown } = delivery;
  const hasFailed = refusal !== undefined || outcome === 'lost';
  return (
    <EditSubscriptionSheet
      title={texts.card.title}
      closeButton
      button={<SaveDeliveryButton delivery={delivery} />}
    >
      <Question icon="address">{texts.card.question}</Question>
      <CardField
        label={texts.card.label}
        hint={texts.card.label}
        cards={cards}
        value={shown.card}
        hasError={hasFailed}
        onChanged={(card) => delivery.choose({ card })}
      />
      <AddCardLink onAdded={reload} />
      <AddressField
        label={texts.card.billingAddress}
        addresses={addresses}
        value={shown.billingAddress}
        hasError={hasFailed}
        onChanged={(billingAddress) => delivery.choose({ billingAddress })}
      />
      <Refusal>{refusal}</Refusal>
      <ForAllDeliveries delivery={delivery} />
    </EditSubscriptionSheet>
  );
}

const ForAllDeliveries = ({
  delivery: { isForAll, offersForAll, setForAll },
}: {
  delivery: Delivery;
}) =>
  offersForAll && (
    <CheckBoxRow label={texts.forAllDeliveries} isChecked={isForAll} onChanged={setForAll} />
  );

const SaveDeliveryButton = ({ delivery }: { delivery: Delivery }) => (
  <SaveChangesButton
    {...delivery}
    eventName="edit_subscription_address"
    onPressed={() => delivery.save()}
  />
);
