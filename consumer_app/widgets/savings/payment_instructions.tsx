import { StyleSheet, View } from 'react-native';
import { savingsText } from '../../model/account/sorvin_details';
import type { PaymentChange, SorvinDetails } from '../../model/account/sorvin_details';
import { FormatService } from '../../services/format_service';
import { savingsTexts as texts } from '../../strings/uk/savings_texts';
import { fill } from '../../shared/fill';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { CustomDropdownButton } from '../ui_library/fields/custom_dropdown_button';
import { AppText } from '../ui_library/text/app_text';

interface PaymentInstructionsProps {
  details: SorvinDetails;
  /** The monthly amounts that the shop offers. */
  options: readonly number[];
  choice: PaymentChange;
  isSaving: boolean;
  onChosen: (choice: PaymentChange) => void;
  onUpdate: (change: PaymentChange) => void;
}

/** Shows the member's monthly payment, and lets them choose another amount or day. */
export function PaymentInstructions({
  details,
  options,
  choice,
  isSaving,
  onChosen,
  onUpdate,
}: PaymentInstructionsProps) {
  const { collectionDay = details.day, paymentAmount = details.paymentAmount } = choice;
  const change = details.changesIn(choice);
  const amounts = details.amountsToChoose(options).map((value) => ({
    value,
    text: fill(texts.perMonth, { amount: savingsText(value) }),
  }));
  const days = details.daysToChoose.map((value) => ({
    value,
    text: fill(texts.paidOn, { day: FormatService.instance().appendDaySuffix(value) }),
  }));
  return (
    <View style={styles.column}>
      <AppText role="displaySmall" isHeading>
        {texts.instructions}
      </AppText>
      <View aria-live="polite">
        <AppText>
          {fill(texts.current, {
            amount: details.formattedPaymentAmount,
            day: details.formattedCollectionDay,
          })}
        </AppText>
      </View>
      <CustomDropdownButton
        label={texts.amount}
        items={amounts}
        value={paymentAmount}
        disabled={isSaving}
        onChanged={(value) => onChosen({ ...choice, paymentAmount: value })}
      />
      <CustomDropdownButton
        label={texts.day}
        items={days}
        value={collectionDay}
        disabled={isSaving}
        onChanged={(value) => onChosen({ ...choice, collectionDay: value })}
      />
      <CustomButton
        spendsMoney
        type={ButtonType.primary}
        disabled={!change}
        isBusy={isSaving}
        accessibilityLabel={texts.update}
        eventName="update_sorvin_payment"
        eventProperties={() => ({ newValue: savingsText(paymentAmount ?? 0) })}
        onPressed={() => change && onUpdate(change)}
      >
        {texts.update}
      </CustomButton>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 16 } });
