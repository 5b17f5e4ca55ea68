import { StyleSheet, View } from 'react-native';
import type { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import type { CaseBuilderPreference } from '../../../model/subscription/save_rules';
import type { Subscription } from '../../../model/subscription/subscription';
import { SubscriptionQuantity } from '../../../model/subscription/subscription_quantity';
import { subscriptionPanelTexts as texts } from '../../../strings/uk/subscription_panel_texts';
import { CaseSplitEditor } from '../../case_split/case_split_editor';
import { BarSheet } from '../../sheet/bar_sheet';
import { RadioGroup } from '../../ui_library/fields/radio_group';
import { RadioRow } from '../../ui_library/fields/radio_row';
import { PaddedElement } from '../../ui_library/page/padded_element';
import { AppText } from '../../ui_library/text/app_text';
import { useCaseMix } from '../use_case_mix';
import { ChoiceField, Refusal } from './choice_field';
import { Question } from './edit_subscription_sheet';
import { SaveChangesButton } from './save_changes_button';

/** Changes the number of bottles in a Wine Cellaro case, and the mix of wines. Without `editQuantity`, only the mix. */
export function EditSubscriptionQuantityAndCaseSplit({
  customerSubscription,
  offer,
  editQuantity,
}: {
  customerSubscription: CustomerSubscription;
  offer: Subscription | undefined;
  editQuantity: boolean;
}) {
  const mix = useCaseMix(customerSubscription, editQuantity);
  const { outcome, preference, refusal, showsCaseBuilder, status } = mix;
  return (
    <BarSheet title={editQuantity ? texts.quantity.title : texts.mix.title} closeButton elevated>
      <PaddedElement style={styles.content}>
        <CaseSplitEditor
          customerSubscription={mix.edited}
          status={showsCaseBuilder && preference === 'mixMyOwn' ? status : undefined}
          onDecrement={mix.onDecrement}
          onIncrement={mix.onIncrement}
          heading={
            <View style={styles.heading}>
              {editQuantity && (
                <EditSubscriptionQuantityComponent
                  offer={offer}
                  quantity={mix.quantity}
                  hasError={outcome === 'refused' || outcome === 'lost'}
                  onChanged={mix.setQuantity}
                />
              )}
              {editQuantity && showsCaseBuilder && (
                <CaseBuilderPreferenceSelector
                  preference={preference}
                  showSurpriseMe={mix.offersSurprise}
                  onChosen={mix.setPreference}
                />
              )}
              <Refusal>{refusal}</Refusal>
            </View>
          }
          button={
            <SaveChangesButton
              {...mix}
              eventName="save_subscription_case_splits_sheet"
              onPressed={() => mix.save()}
            />
          }
        />
      </PaddedElement>
    </BarSheet>
  );
}

const EditSubscriptionQuantityComponent = ({
  offer,
  quantity,
  hasError,
  onChanged,
}: {
  offer: Subscription | undefined;
  quantity: number | undefined;
  hasError: boolean;
  onChanged: (quantity: number | undefined) => void;
}) => (
  <>
    <Question icon="whatsInTheBox">{texts.quantity.question}</Question>
    <ChoiceField
      label={texts.quantity.label}
      hint={texts.quantity.hint}
      items={SubscriptionQuantity.menuItems(offer?.subscriptionNumberOfProducts ?? [])}
      value={quantity}
      hasError={hasError}
      onChanged={onChanged}
    />
  </>
);

/** Asks who chooses the mix: the customer or, if `showSurpriseMe` is set, the shop. */
function CaseBuilderPreferenceSelector({
  preference,
  showSurpriseMe,
  onChosen,
}: {
  preference: CaseBuilderPreference;
  showSurpriseMe: boolean;
  onChosen: (preference: CaseBuilderPreference) => void;
}) {
  const { mix } = texts;
  const choices = [
    { label: mix.mixMyOwn, value: 'mixMyOwn' as const },
    ...(showSurpriseMe ? [{ label: mix.surpriseMe, value: 'surpriseMe' as const }] : []),
  ];
  return (
    <View>
      <AppText>{showSurpriseMe ? mix.questionOrSkip : mix.question}</AppText>
      <RadioGroup label={mix.label}>
        {choices.map((choice) => (
          <RadioRow<CaseBuilderPreference>
            {...choice}
            key={choice.value}
            groupValue={preference}
            onChanged={onChosen}
          />
        ))}
      </RadioGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingVertical: 8 },
  heading: { gap: 16, paddingVertical: 16 },
});
