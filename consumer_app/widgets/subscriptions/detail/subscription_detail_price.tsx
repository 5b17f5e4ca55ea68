import { StyleSheet, View } from 'react-native';
import type { SubscriptionWinesResponse } from '../../../model/subscription/subscription_wines_response';
import { FormatService } from '../../../services/format_service';
import { brandBlue } from '../../../shared/app_colors';
import { subscriptionPageTexts as texts } from '../../../strings/uk/subscription_texts';
import { AppIcon } from '../../icons/app_icon';
import { showVariableModalBottomSheet } from '../../sheet/variable_height_modal';
import { ElasticPanel } from '../../ui_library/motion/elastic_panel';
import { AppText } from '../../ui_library/text/app_text';

/** Returns the price of the next case, or `undefined` if it isn't known yet. */
export function priceOf({
  batchCase,
  customerSubscription,
}: SubscriptionWinesResponse): string | undefined {
  const price = batchCase?.formattedPrice;
  if (price !== undefined || !customerSubscription) return price;
  const { isStelvo, isUkVellara, isWineCellaro, setPrice, subscriptionProductPricing } =
    customerSubscription;
  if (subscriptionProductPricing?.caseProduct) {
    return subscriptionProductPricing.subscriptionProductMetadata?.price;
  }
  const hasSetPrice = isUkVellara && !isWineCellaro && !isStelvo && setPrice !== undefined;
  return hasSetPrice ? FormatService.instance().currencyFormatter.format(setPrice) : undefined;
}

const showPriceExplanation = () =>
  void showVariableModalBottomSheet(() => (
    <AppText style={styles.explanation}>{texts.priceToCome}</AppText>
  ));

export function SubscriptionDetailPrice({
  winesResponse,
}: {
  winesResponse: SubscriptionWinesResponse;
}) {
  const price = priceOf(winesResponse);
  return (
    <View style={[styles.row, price === undefined && styles.centred]}>
      <AppText role="titleSmall">{texts.total}</AppText>
      <AppText style={styles.price}>
        {price ?? texts.toBeConfirmed}
        {price !== undefined && <AppText role="labelSmall">{` ${texts.payUponShipping}`}</AppText>}
      </AppText>
      {price === undefined && (
        <ElasticPanel
          onTap={showPriceExplanation}
          accessibilityLabel={texts.aboutPrice}
          style={styles.information}
        >
          <AppIcon name="info" color={brandBlue} />
        </ElasticPanel>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  centred: { alignItems: 'center' },
  price: { flexShrink: 1, flexGrow: 1 },
  information: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  explanation: { padding: 24 },
});
