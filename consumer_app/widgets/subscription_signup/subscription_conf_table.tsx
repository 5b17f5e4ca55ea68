import { StyleSheet, View } from 'react-native';
import type { NewSubscription } from '../../model/subscription/signup_choice';
import { signupTexts as texts } from '../../strings/uk/signup_texts';
import { fill } from '../../shared/fill';
import { BankCard } from '../payment_cards/bank_card';
import { AppText } from '../ui_library/text/app_text';
import { NarrowTextBounds, useHasLargeText } from '../ui_library/text/text_bounds';
import { TextOrView } from '../ui_library/text/text_or_view';

/** The date, address and payment card of the next case. Leaves out unknown values. */
export function SubscriptionConfTable({ subscriptionWines, address, card }: NewSubscription) {
  const date = subscriptionWines?.formattedNextOrderDueDate;
  const rows = [
    [texts.nextDelivery, date && fill(texts.due, { date })],
    [texts.deliveryAddress, address?.singleLine],
    [texts.paymentMethod, card && <BankCard card={card} />],
  ] as const;
  const isStacked = useHasLargeText();
  return (
    <View style={styles.table}>
      {rows.map(
        ([label, value]) =>
          value && (
            <View key={label} style={!isStacked && styles.row}>
              <AppText role="titleSmall" style={!isStacked && styles.label}>
                {label}
              </AppText>
              <NarrowTextBounds share={isStacked ? 1 : 3 / 5}>
                <View style={!isStacked && styles.value}>
                  <TextOrView>{value}</TextOrView>
                </View>
              </NarrowTextBounds>
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { gap: 16 },
  // On a small phone, each value wraps below its label.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  label: { flexGrow: 2, flexBasis: 124 },
  value: { flexGrow: 3, flexBasis: 200 },
});
