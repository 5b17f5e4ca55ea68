import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Product } from '../../model/product/product';
import { LayoutService } from '../../services/layout_service';
import { RouteService } from '../../services/route_service';
import { WineStyleService } from '../../services/wine_style_service';
import { useIsTablet } from '../../shared/theme_context';
import { ProductCover } from '../pictures/product_cover';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';
import { LowStockIndicator } from '../ui_library/tags/low_stock_indicator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { ProductBasketControl, RatingText } from './pricing_row';
import { ProductCardType } from './product_card_type';

/** One wine, larger than its card, with what others think of it. */
export function WineItem({
  product,
  path,
  confirmationType,
}: {
  product: Product;
  path: string;
  confirmationType: ConfirmationType;
}) {
  const isTablet = useIsTablet();
  const height = LayoutService.instance().coverHeight(useWindowDimensions());
  const { formattedHeader, name, stockLevel, urlString = '' } = product;
  const open = () => RouteService.instance().routeToProductDetail(urlString, path, true);
  return (
    <View style={isTablet && styles.row}>
      <View style={[{ height }, isTablet && styles.half]}>
        <ProductCover
          productUrl={urlString}
          label={name}
          wineStyle={WineStyleService.instance().styleFromParam(product.wineStyle)}
          likeThis={product.likeThisEnum}
          recommendationScore={product.recommendationScore}
          largeIcon
          leadingBadge={stockLevel === 1 && <LowStockIndicator />}
          eventPath={path}
        />
      </View>
      <View style={isTablet && styles.half}>
        <PressableSurface aria-hidden tabIndex={-1} onPress={open} style={styles.texts}>
          <AutoSizeText role="headlineSmall" maxLines={2} style={{ fontSize: 17 }}>
            {name}
          </AutoSizeText>
          <AutoSizeText maxLines={2}>{formattedHeader}</AutoSizeText>
        </PressableSurface>
        <View style={styles.actions}>
          <RatingText product={product} />
          <View>
            <ProductBasketControl
              product={product}
              type={ProductCardType.Order}
              path={path}
              confirmationType={confirmationType}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  texts: { gap: 8, paddingTop: 16 },
  actions: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    marginTop: 8,
  },
});
