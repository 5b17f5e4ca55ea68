import { StyleSheet, View } from 'react-native';
import { moneyText } from '../../model/checkout/money_text';
import type { Product } from '../../model/product/product';
import { FormatService } from '../../services/format_service';
import { argb } from '../../shared/app_colors';
import { priceHistoryTexts as texts } from '../../strings/uk/wine_page_texts';
import { AppIcon } from '../icons/app_icon';
import { AppText } from '../ui_library/text/app_text';
import type { PricePeriod } from './price_history';
import { WouldBuyAgainIndicator } from './would_buy_again_indicator';

const discSize = 125;
/** The diameter of the ring that marks the current price. Also the width of every item. */
export const haloSize = 165;

function trendOf({ previousPrice, price }: PricePeriod) {
  if (price === undefined || previousPrice === undefined) return undefined;
  if (price === previousPrice) return { icon: 'minus', label: texts.stayed } as const;
  return price > previousPrice
    ? ({ icon: 'risen', label: texts.rose } as const)
    : ({ icon: 'fallen', label: texts.fell } as const);
}

/**
 * A price in the history of a product, the month when that price started, and how many customers would buy the product
 * again.
 */
export function PriceHistoryItem({ period, product }: { period: PricePeriod; product: Product }) {
  const { hideRatings, isCurrent, numberOfRatings, percentage } = period;
  const price = moneyText(period.price);
  const trend = trendOf(period);
  return (
    <View style={styles.item}>
      <View style={[styles.halo, isCurrent && styles.current]}>
        <WouldBuyAgainIndicator
          percentage={percentage}
          numberOfRatings={numberOfRatings}
          size={discSize}
          showCaption={isCurrent}
          product={product}
          hideRatings={hideRatings}
        />
      </View>
      {price !== undefined && (
        <View
          accessible
          role="img"
          aria-label={trend ? `${price}, ${trend.label}` : price}
          style={styles.price}
        >
          <AppText role="headlineMedium">{price}</AppText>
          {trend && <AppIcon name={trend.icon} size={16} />}
        </View>
      )}
      {period.startDate && (
        <AppText style={styles.date}>
          {FormatService.instance().longMonthYear.format(period.startDate)}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { width: haloSize, alignItems: 'center', gap: 4 },
  halo: {
    width: haloSize,
    height: haloSize,
    borderRadius: haloSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  current: { backgroundColor: argb(0x26df171e) },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  date: { textAlign: 'center' },
});
