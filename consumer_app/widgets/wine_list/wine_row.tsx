import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { FormatService } from '../../services/format_service';
import { RouteService } from '../../services/route_service';
import { WineStyleService } from '../../services/wine_style_service';
import { textGrey } from '../../shared/app_colors';
import { ProductCover } from '../pictures/product_cover';
import { stockBadge } from '../product_cards/stock_badge';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_room';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/** One wine of a list. A tap opens it. */
export const WineRow = memo(function WineRow({
  product,
  eventPath,
}: {
  product: Product;
  eventPath: string;
}) {
  const { customerPrice, listPrice, location, name, urlString = '' } = product;
  const isReduced =
    listPrice !== undefined && customerPrice !== undefined && listPrice > customerPrice;
  const isStacked = useHasLargeText();
  return (
    <PressableSurface
      role="link"
      onPress={() => RouteService.instance().routeToProductDetail(urlString, eventPath, true)}
      style={[styles.row, isStacked && styles.stack]}
    >
      <View style={isStacked ? styles.wideCover : styles.cover}>
        <ProductCover
          productUrl={urlString}
          wineStyle={WineStyleService.instance().styleFromParam(product.wineStyle)}
          navigateOnTap={false}
          eventPath={eventPath}
        />
      </View>
      <View style={[styles.text, !isStacked && styles.besideCover]}>
        <AppText role="titleSmall">{name}</AppText>
        {location !== '' && <AppText style={styles.origin}>{location}</AppText>}
        <View style={styles.prices}>
          <AppText role="headlineMedium">{product.formattedCustomerPrice}</AppText>
          {isReduced && (
            <AppText style={styles.formerPrice}>
              {FormatService.instance().currencyFormatter.format(listPrice)}
            </AppText>
          )}
        </View>
        {stockBadge(product, { showOutOfStock: true, soldOut: true })}
      </View>
    </PressableSurface>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingVertical: 12 },
  stack: { flexDirection: 'column', alignItems: 'stretch', gap: 8 },
  cover: { width: 112, height: 84 },
  wideCover: { aspectRatio: 16 / 9 },
  text: { gap: 4 },
  besideCover: { flex: 1 },
  origin: { color: textGrey },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  formerPrice: { color: textGrey, textDecorationLine: 'line-through' },
});
