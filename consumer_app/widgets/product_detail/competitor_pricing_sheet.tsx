import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { Product } from '../../model/product/product';
import type { CompetitorProduct } from '../../model/product/product_detail_response';
import { AuthService } from '../../services/auth_service';
import { FormatService } from '../../services/format_service';
import { HeapService } from '../../services/heap_service';
import { priceSheetTexts as texts } from '../../strings/uk/product_page_texts';
import { brandBlue } from '../../shared/app_colors';
import { fill } from '../../shared/fill';
import { StaticComponent } from '../detail_page/static_component';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { Separator } from '../ui_library/rows/separator';
import { sortCompetitorProducts } from './competitive_products';

/** Compares our price for a wine with those of other retailers. */
export function CompetitorPricingSheet({
  product,
  competitorProducts,
}: {
  product: Product;
  competitorProducts: readonly CompetitorProduct[];
}) {
  const [sortedProducts] = useState(() => sortCompetitorProducts(product, competitorProducts));
  useEffect(() => {
    HeapService.instance().track('view_competitor_pricing_sheet', {
      properties: () => ({ product: product.name, product_url: product.urlString }),
    });
  }, [product]);

  const { currencyFormatter, shortDateHyphen } = FormatService.instance();
  const ownNames = [texts.retailer, AuthService.instance().defaultWebsiteHost];
  return (
    <StaticComponent>
      <AppText role="headlineMedium" isHeading style={styles.explanation}>
        {texts.marketPriceExplained}
      </AppText>
      <Separator thickness={8} spacingMultiplier={0} />
      {sortedProducts.map(({ name, seller, price, date }, index) => (
        <View key={index}>
          {index > 0 && <Separator spacingMultiplier={0} />}
          <CompetitorPriceTile
            name={name}
            seller={seller}
            price={currencyFormatter.format(price)}
            date={date && shortDateHyphen.format(date)}
            isOwn={ownNames.includes(seller)}
          />
        </View>
      ))}
      <View style={styles.end} />
    </StaticComponent>
  );
}

function CompetitorPriceTile({
  name,
  seller,
  price,
  date,
  isOwn,
}: {
  name: string;
  seller: string;
  price: string;
  date?: string | undefined;
  isOwn: boolean;
}) {
  const isStacked = useHasLargeText();
  const textProps = { role: 'bodyMedium', maxLines: isStacked ? 4 : 2, minFontSize: 8 } as const;
  return (
    <View style={styles.tile}>
      {isOwn && <View style={styles.ownMark} />}
      <View style={isStacked ? styles.stack : styles.columns}>
        <View style={!isStacked && styles.offer}>
          <AutoSizeText {...textProps}>{name}</AutoSizeText>
          <AutoSizeText {...textProps} style={isOwn ? styles.ownSeller : styles.seller}>
            {seller.trim()}
          </AutoSizeText>
        </View>
        <View style={isStacked ? styles.priceRow : styles.price}>
          <AppText role="headlineMedium">{price}</AppText>
          {!isOwn && date !== undefined && (
            <AppText style={styles.date}>{fill(texts.priceAsOf, { date })}</AppText>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  explanation: { paddingTop: 24, paddingBottom: 16, marginRight: '20%' },
  tile: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 72 },
  ownMark: { alignSelf: 'stretch', width: 4, backgroundColor: brandBlue },
  columns: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  stack: { flex: 1, gap: 8, paddingVertical: 8 },
  offer: { flex: 1, gap: 4 },
  seller: { fontSize: 13, lineHeight: 16, color: 'black' },
  ownSeller: { fontSize: 13, lineHeight: 16, color: brandBlue, fontFamily: fonts.robotoBold },
  price: { maxWidth: '45%', alignItems: 'flex-end', gap: 8 },
  priceRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  date: { fontSize: 12, lineHeight: 15, textAlign: 'right' },
  end: { height: 16 },
});
