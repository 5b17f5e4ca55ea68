import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Product } from '../../model/product/product';
import { argb, brandBlue } from '../../shared/app_colors';
import { freeBottleTexts } from '../../strings/uk/free_bottle_texts';
import { LowStockIndicator } from '../ui_library/tags/stock_indicators';
import { Tag } from '../ui_library/tags/tag';

/** Tags a product as free, and warns if only one bottle is in stock. */
export const FreeBottleTagOverlay = ({
  product,
  style,
}: {
  product?: Pick<Product, 'stockLevel'> | undefined;
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.tags, style]}>
    <Tag
      text={freeBottleTexts.free}
      backgroundColor={brandBlue}
      textColor={argb(0xffffffff)}
      fontSize={14}
      fontWeight="400"
    />
    {product?.stockLevel === 1 && <LowStockIndicator />}
  </View>
);

const styles = StyleSheet.create({ tags: { gap: 8, alignItems: 'flex-start' } });
