import type { EventProperties } from '../../../blocs/events/bloc_heap_event';
import type { Choice } from '../../../model/choice';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { Subscription } from '../../../model/subscription/subscription';
import { SubscriptionFrequency } from '../../../model/subscription/subscription_frequency';
import { SubscriptionPricePoint } from '../../../model/subscription/subscription_price_point';
import { SubscriptionQuantity } from '../../../model/subscription/subscription_quantity';
import { subscriptionPanelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { subscriptionPageTexts } from '../../../strings/uk/subscription_texts';
import { fill } from '../../../shared/fill';
import type { IconName } from '../../icons/icon_shapes';
import { useInstructions } from '../use_instructions';
import { ChoiceField, Refusal } from './choice_field';
import { EditSubscriptionSheet, Question } from './edit_subscription_sheet';
import { SaveChangesButton } from './save_changes_button';

type Value = number | undefined;

interface PanelProps {
  customerSubscription: CustomerSubscription;
}

/** A panel with a drop-down list, to change a single setting. */
function ChoicePanel({
  customerSubscription,
  setting,
  texts: { label, question, title, ...hint },
  icon,
  items,
  eventName,
  eventProperties,
}: PanelProps & {
  setting: 'quantity' | 'frequency' | 'pricePointId';
  texts: { title: string; question: string; label: string; hint?: string };
  icon: IconName;
  items: readonly Choice<Value>[];
  eventName: string;
  eventProperties: (chosen: string | undefined, saved: string | undefined) => EventProperties;
}) {
  const instructions = useInstructions(customerSubscription);
  const { choose, chosen, outcome, refusal, save, shown, subscription } = instructions;
  return (
    <EditSubscriptionSheet
      title={title}
      closeButton
      button={
        <SaveChangesButton
          {...instructions}
          eventName={eventName}
          eventProperties={() =>
            eventProperties(chosen[setting]?.toString(), subscription[setting]?.toString())
          }
          onPressed={() => save()}
        />
      }
    >
      <Question icon={icon}>{question}</Question>
      <ChoiceField
        {...hint}
        label={label}
        items={items}
        value={shown[setting]}
        hasError={outcome === 'refused' || outcome === 'lost'}
        onChanged={(value) => choose({ [setting]: value })}
      />
      <Refusal>{refusal}</Refusal>
    </EditSubscriptionSheet>
  );
}

/** Changes the number of bottles in each case. */
export const EditSubscriptionQuantity = ({
  customerSubscription,
  offer,
}: PanelProps & { offer: Subscription | undefined }) => (
  <ChoicePanel
    customerSubscription={customerSubscription}
    setting="quantity"
    texts={texts.quantity}
    icon="whatsInTheBox"
    items={SubscriptionQuantity.menuItems(offer?.subscriptionNumberOfProducts ?? [])}
    eventName="edit_subscription_quantity"
    eventProperties={(quantity) => ({
      subscription: customerSubscription.friendlySubscriptionName,
      quantity,
    })}
  />
);

const frequencyText = (months: Value) =>
  fill(subscriptionPageTexts.every, {
    frequency: SubscriptionFrequency.getFrequencyText(months, { lowercase: true }),
  });

/** Changes how often a case is delivered. */
export const EditSubscriptionFrequency = ({ customerSubscription }: PanelProps) => (
  <ChoicePanel
    customerSubscription={customerSubscription}
    setting="frequency"
    texts={texts.frequency}
    icon="frequency"
    items={SubscriptionFrequency.frequencyMenuItems(customerSubscription.subscriptionFrequencies, {
      textMapper: frequencyText,
    })}
    eventName="edit_subscription_frequency"
    eventProperties={(chosen, saved) => ({ old_frequency: saved, new_frequency: chosen })}
  />
);

/** Changes the price range of the bottles in a Wine Cellaro case. */
export const EditSubscriptionPricePoint = ({ customerSubscription }: PanelProps) => (
  <ChoicePanel
    customerSubscription={customerSubscription}
    setting="pricePointId"
    texts={texts.pricePoint}
    icon="priceRange"
    items={SubscriptionPricePoint.pricePointMenuItems(customerSubscription.pricePoints)}
    eventName="edit_subscription_price_point"
    eventProperties={(chosen, saved) => ({ old_price_point: saved, new_price_point: chosen })}
  />
);
