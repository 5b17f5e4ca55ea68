import { StyleSheet, View } from 'react-native';
import { wineItemTexts } from '../../strings/uk/home_texts';
import { FreeBottleTagOverlay } from '../free_bottle/free_bottle_tag_overlay';
import { FreeBottleWorthOverlay } from '../free_bottle/free_bottle_worth_overlay';
import { CaseCover } from '../pictures/case_cover';
import { MatchDisc } from '../pictures/match_disc';
import { ProductCover } from '../pictures/product_cover';
import { LowStockIndicator } from '../ui_library/tags/stock_indicators';
import { AppText } from '../ui_library/text/app_text';
import { WineItemType, isSmall } from './wine_item_props';
import type { WineItemProps } from './wine_item_props';

/** The picture of an item. If `onTap` is not set, a tap on the picture counts as a tap on the whole item. */
export function ItemCover(item: WineItemProps & { onTap?: (() => void) | undefined }) {
  const { coverHeight, isCase, isPlaceholder, name, onTap, urlString } = item;
  if (urlString === undefined) return null;
  const shared = {
    label: onTap && name,
    eventPath: item.path,
    eventProperties: item.eventProperties,
    leadingBadge: isSmall(item) ? undefined : startBadge(item),
    trailingBadge: isSmall(item) ? undefined : endBadge(item),
    onTap,
    navigateOnTap: onTap !== undefined,
    isPlaceholder,
  };
  return (
    <View style={{ height: coverHeight }}>
      {isCase ? (
        <CaseCover caseUrl={urlString} {...shared} />
      ) : (
        <ProductCover
          productUrl={urlString}
          wineStyle={item.wineStyle}
          likeThis={item.likeThis}
          recommendationScore={item.recommendationScore}
          largeIcon={item.largeIcon ?? true}
          {...shared}
        />
      )}
    </View>
  );
}

function startBadge({ itemType, lowStock, product }: WineItemProps) {
  if (itemType === WineItemType.Swap && product) return <FreeBottleTagOverlay product={product} />;
  return lowStock || product?.stockLevel === 1 ? <LowStockIndicator /> : undefined;
}

function endBadge(item: WineItemProps) {
  const { itemType, product, showWorth = true } = item;
  if (itemType === WineItemType.Swap && product && showWorth) {
    return <FreeBottleWorthOverlay product={product} />;
  }
  return itemType === WineItemType.Pick ? <MatchTab {...item} /> : undefined;
}

/** A tab on the picture that shows how well the wine suits the customer. */
function MatchTab({ coverHeight, likeThis, match, recommendationScore }: WineItemProps) {
  const size = Math.max(40, 0.15 * coverHeight);
  return (
    <View
      style={[
        styles.tab,
        { width: size, borderTopLeftRadius: size / 2, borderTopRightRadius: size / 2 },
      ]}
    >
      <MatchDisc
        likeThis={likeThis}
        score={recommendationScore}
        size={size}
        iconHeight={size / 2}
      />
      {match !== undefined && (
        <>
          <AppText role="headlineSmall" allowFontScaling={false}>
            {match}
          </AppText>
          <AppText role="headlineSmall" allowFontScaling={false} style={styles.matchLabel}>
            {wineItemTexts.matchLabel}
          </AppText>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: {
    alignItems: 'center',
    paddingBottom: 8,
    borderBottomLeftRadius: 3,
    borderBottomRightRadius: 3,
    backgroundColor: 'white',
  },
  matchLabel: { fontSize: 10 },
});
