import { StyleSheet, View } from 'react-native';
import type { OrderLine } from '../../model/orders/order_line';
import { ProductType } from '../../model/product/product_type';
import { RouteService } from '../../services/route_service';
import { useIsTablet } from '../../shared/theme_context';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { fill } from '../../shared/fill';
import { CaseCover } from '../pictures/case_cover';
import { ProductCover } from '../pictures/product_cover';
import { CardTitle } from '../product_cards/card_texts';
import { ItemCard } from '../product_cards/item_card';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';

const coverPath = 'previous_order_detail_page';

/** A product of an earlier order with its price at that time. Opens the product's current page. */
export function OrderLineCard({ line }: { line: OrderLine }) {
  const isTablet = useIsTablet();
  const hasLargeText = useHasLargeText();
  const { product, productUrlString, quantity } = line;
  const isCase = product?.productTypeEnum === ProductType.Case;
  const open = (url: string) => {
    if (isCase) RouteService.instance().routeToCaseDetail(url, 'order_detail_page');
    else RouteService.instance().routeToProductDetail(url, 'order_detail_page', true);
  };
  const { name, urlString = '' } = product ?? {};
  const price = line.formattedUnitPrice;
  const size = isTablet && styles.tabletSize;
  return (
    <ItemCard
      hasCardShape
      label={name}
      eventName="view_previous_order_detail_page"
      onTap={productUrlString ? () => open(productUrlString) : undefined}
      cover={
        product &&
        (isCase ? (
          <CaseCover caseUrl={urlString} eventPath={coverPath} navigateOnTap={false} />
        ) : (
          <ProductCover productUrl={urlString} eventPath={coverPath} navigateOnTap={false} />
        ))
      }
      actions={
        product && (
          <View style={[styles.texts, isTablet && styles.tabletTexts]}>
            <CardTitle role="headlineSmall">{name}</CardTitle>
            {price !== undefined && (
              <AutoSizeText role="titleMedium" style={size}>
                {fill(texts.price, { price })}
              </AutoSizeText>
            )}
            {quantity !== undefined && (
              // Enlarge this text only on phones with a large text size, where it is below the picture. Beside the
              // picture, larger text wouldn't fit.
              <AppText
                role="headlineSmall"
                allowFontScaling={hasLargeText}
                style={[styles.last, size]}
              >
                {fill(texts.quantity, { quantity: String(quantity) })}
              </AppText>
            )}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  texts: { flexGrow: 1, gap: 8 },
  tabletTexts: { paddingVertical: 16 },
  tabletSize: { fontSize: 16 },
  last: { marginTop: 'auto' },
});
