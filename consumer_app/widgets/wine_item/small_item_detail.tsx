import { StyleSheet, View } from 'react-native';
import { SpecialDeliveryTag } from '../ui_library/tags/special_delivery_tag';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import type { WineItemProps } from './wine_item_props';

const nameLines = 3;

/** The texts of an item on a shelf with small items. */
export function SmallItemDetail({
  autoSizeText = true,
  isCase = false,
  name,
  price,
  showSmallPriceLabel = true,
  specialDelivery = false,
}: WineItemProps) {
  return (
    <View style={[styles.column, showSmallPriceLabel && styles.priced]}>
      {autoSizeText ? (
        <AutoSizeText role="titleMedium" minFontSize={11} maxLines={nameLines}>
          {name}
        </AutoSizeText>
      ) : (
        <AppText role="titleMedium" numberOfLines={nameLines}>
          {name}
        </AppText>
      )}
      {showSmallPriceLabel && isCase && specialDelivery && <SpecialDeliveryTag />}
      {showSmallPriceLabel && (
        <AppText role="titleSmall" numberOfLines={1} style={styles.price}>
          {price}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8, paddingVertical: 8 },
  priced: { paddingTop: 16, paddingBottom: 0 },
  price: { fontSize: 13 },
});
