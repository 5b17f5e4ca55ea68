import { useReducer, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { Subscription } from '../../model/subscription/subscription';
import { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import { withEditableSplit } from '../../model/subscription/with_editable_split';
import { caseSplitTexts as texts } from '../../strings/uk/first_case_texts';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PaddedElement } from '../ui_library/page/padded_element';
import { AppText } from '../ui_library/text/app_text';
import { CaseSplitEditor } from './case_split_editor';

interface CaseSplitSubscriptionSheetProps {
  /**
   * The customer's subscription, with the current number of bottles of each wine style. The sheet returns an edited
   * copy of the subscription, and leaves the original unchanged.
   */
  customerSubscription: CustomerSubscription;
  /** The number of bottles in the case. */
  quantity: number;
  buttonLabel?: string;
}

/**
 * Lets the customer choose how many bottles of each wine style are in a case. Returns `undefined` if they dismiss the
 * sheet.
 */
export const chooseCaseSplit = (props: CaseSplitSubscriptionSheetProps) =>
  showVariableModalBottomSheet<CustomerSubscription>((close) => (
    <CaseSplitSubscriptionSheet {...props} close={close} />
  ));

/**
 * Returns a case split that has all wine styles of the subscription, but no bottles yet. New subscribers start with
 * this split.
 */
export const emptySplitOf = ({ definedSplitTypes = [] }: Subscription): CustomerSubscription =>
  new CustomerSubscription({
    definedSplitTypes,
    customerSubscriptionDefinedSplitTypes: definedSplitTypes.map(
      (definedSplitType) => new SubscriptionSplitType({ definedSplitType }),
    ),
  });

function CaseSplitSubscriptionSheet({
  customerSubscription,
  quantity,
  buttonLabel = texts.save,
  close,
}: CaseSplitSubscriptionSheetProps & { close: (chosen: CustomerSubscription) => void }) {
  const [edited] = useState(() => withEditableSplit(customerSubscription));
  const [, redraw] = useReducer((changes: number) => changes + 1, 0);
  const status = edited.getCaseSplitStatus(false, quantity);
  return (
    <PaddedElement style={styles.sheet}>
      <CaseSplitEditor
        heading={
          <AppText role="displaySmall" isHeading style={styles.title}>
            {texts.title}
          </AppText>
        }
        customerSubscription={edited}
        status={status}
        button={
          <CustomButton
            type={ButtonType.primary}
            eventName="dismiss_subscription_skipped_sheet"
            disabled={!status.isComplete}
            onPressed={() => close(edited)}
          >
            {buttonLabel}
          </CustomButton>
        }
        onDecrement={(splitType) => {
          edited.decrementSplitTypeQuantity(splitType);
          redraw();
        }}
        onIncrement={(splitType) => {
          edited.incrementSplitTypeQuantity(splitType);
          redraw();
        }}
      />
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  title: { marginBottom: 16 },
});
