import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Product } from '../../model/product/product';
import { Indicator } from '../detail_page/indicator';
import { FormatService } from '../../services/format_service';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';
import { fill } from '../../shared/fill';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { VintageHistorySheet } from './vintage_history_sheet';

/**
 * Shows how many customers would buy a product again. A tap lists the ratings by vintage, if the back end has sent
 * them.
 */
export function WouldBuyAgainIndicator({
  percentage,
  numberOfRatings,
  size,
  showCaption,
  product,
  hideRatings,
}: {
  percentage: number | undefined;
  numberOfRatings?: number | undefined;
  /** The diameter. */
  size: number;
  showCaption: boolean;
  product: Product;
  hideRatings: boolean;
}) {
  const isTooEarly = hideRatings || !numberOfRatings;
  if (!isTooEarly && percentage === undefined) return null;
  const ratings = fill(texts.ofRatings, {
    number: FormatService.instance().formatNumber(numberOfRatings ?? 0),
  });
  const spoken = isTooEarly
    ? `${texts.tooEarlyToTell.replace('\n', ' ')}: ${texts.fewRatings.join('')}`
    : `${percentage}% ${ratings} ${texts.wouldBuyItAgain}`;
  const disc = (
    <Indicator size={size}>
      {isTooEarly ? (
        <TooEarlyToTell />
      ) : (
        <>
          <AppText allowFontScaling={false} style={styles.percentage}>
            {percentage}
            <AppText allowFontScaling={false} style={styles.percentSign}>
              %
            </AppText>
          </AppText>
          <AutoSizeText role="headlineMedium" allowFontScaling={false} style={styles.number}>
            {ratings}
          </AutoSizeText>
          {showCaption && (
            <AppText allowFontScaling={false} numberOfLines={2} style={styles.caption}>
              {texts.wouldBuyItAgain}
            </AppText>
          )}
        </>
      )}
    </Indicator>
  );
  if (!product.productPriceRatingBreakdown?.length) {
    return (
      <View accessible role="img" aria-label={spoken}>
        {disc}
      </View>
    );
  }
  const openHistory = () =>
    void showVariableModalBottomSheet(() => <VintageHistorySheet product={product} />);
  return (
    <PressableSurface role="button" aria-label={spoken} onPress={openHistory}>
      {disc}
    </PressableSurface>
  );
}

export const ProductWouldBuyAgain = ({ product }: { product: Product }) => (
  <WouldBuyAgainIndicator
    percentage={product.buyAgainPercentage}
    numberOfRatings={product.numberOfRatings}
    size={100}
    showCaption
    product={product}
    hideRatings={product.hideRatings ?? false}
  />
);

function TooEarlyToTell() {
  const [before, number, after] = texts.fewRatings;
  return (
    <>
      <AppText allowFontScaling={false} style={styles.tooEarly}>
        {texts.tooEarlyToTell}
      </AppText>
      <AppText allowFontScaling={false} style={styles.fewRatings}>
        {before}
        <AppText allowFontScaling={false} style={[styles.fewRatings, styles.bold]}>
          {number}
        </AppText>
        {after}
      </AppText>
    </>
  );
}

const white = { color: 'white', textAlign: 'center' } as const;

const styles = StyleSheet.create({
  percentage: { ...white, fontSize: 26, lineHeight: 28, fontFamily: fonts.robotoBold },
  percentSign: { ...white, fontSize: 24, lineHeight: 28, fontFamily: fonts.robotoBold },
  number: { ...white, fontSize: 14, lineHeight: 18 },
  caption: { ...white, fontSize: 10, lineHeight: 11, maxWidth: '75%' },
  tooEarly: { ...white, fontSize: 14, lineHeight: 16, fontFamily: fonts.robotoBold },
  fewRatings: { ...white, fontSize: 12, lineHeight: 14, maxWidth: '80%' },
  bold: { fontFamily: fonts.robotoBold },
});
