import { StyleSheet, View } from 'react-native';
import type { MyProduct } from '../../model/my_product';
import { argb } from '../../shared/app_colors';
import { homeTexts as texts } from '../../strings/uk/home_texts';
import { fill } from '../../shared/fill';
import { showRatingSheet, showSkipRatingSheet } from '../rating/rating_sheet';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { CircularIcon } from '../ui_library/rows/circular_icon';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType } from '../wine_item/wine_item_props';

/** Asks whether the customer would buy a wine again. They can also remove the wine from the shelf without a rating. */
export function UnratedWineItem({
  wine,
  coverHeight,
  onChanged,
}: {
  wine: MyProduct;
  coverHeight: number;
  /**
   * Called when the shelf has to be reloaded. `skippedId` is the wine that the customer has removed without a rating,
   * if any.
   */
  onChanged: (skippedId?: number) => void;
}) {
  const { name = '', urlString, stockLevel = 0 } = wine;
  const rate = (wouldBuyAgain: boolean) => () =>
    showRatingSheet({
      productUrl: urlString,
      wouldBuyAgain,
      onComplete(isRated) {
        // Reload the shelf only if no review was sent: after a review, `useOnReviewSent` already reloads it.
        if (!isRated) onChanged();
      },
    });
  return (
    <View style={styles.item}>
      <WineItem
        itemType={WineItemType.Vote}
        forcePhoneLayout
        coverHeight={coverHeight}
        name={name}
        urlString={urlString}
        price={wine.formattedCustomerPrice}
        showDescription={false}
        showPriceLabel={false}
        autoSizeText={false}
        purchasable={stockLevel > 0}
        lowStock={stockLevel === 1}
        path="home_page_unrated_wines"
        confirmationType={undefined}
        onYesPressed={rate(true)}
        onNoPressed={rate(false)}
      />
      <PressableSurface
        role="button"
        aria-label={fill(texts.doNotRate, { name })}
        onPress={() =>
          showSkipRatingSheet({
            product: wine,
            onChanged: (isSkipped) => onChanged(isSkipped ? wine.id : undefined),
          })
        }
        style={styles.skip}
      >
        <CircularIcon icon="cross" size={28} iconColor="white" backgroundColor={argb(0x64000000)} />
      </PressableSurface>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexGrow: 1 },
  skip: { position: 'absolute', top: 8, right: 8, padding: 8 },
});
