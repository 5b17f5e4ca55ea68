import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { AuthService } from '../../services/auth_service';
import { NotificationService } from '../../services/notification_service';
import { separatorGrey } from '../../shared/app_colors';
import { priceHistoryTexts as texts } from '../../strings/uk/wine_page_texts';
import { fill } from '../../shared/fill';
import { SectionExpansionTile } from '../detail_page/section_expansion_tile';
import { useSectionMargin } from '../detail_page/static_component';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { InlineLink } from '../ui_library/text/inline_link';
import { pricePeriods } from './price_history';
import { PriceHistoryItem } from './price_history_item';
import { PriceRow } from './price_row';

const learnMore = () => {
  const url = AuthService.instance().websiteUrl('help?activeItem=ordering8#ordering');
  void NotificationService.instance().handleHttpLink(url);
};

/** The price history of a wine. */
export const PriceJustification = ({ product }: { product: Product }) => (
  <SectionExpansionTile title={texts.title}>
    <History product={product} />
  </SectionExpansionTile>
);

function History({ product }: { product: Product }) {
  const marginHorizontal = useSectionMargin();
  const periods = pricePeriods(product);
  const [current] = periods;
  return (
    <View style={styles.section}>
      <AppText style={{ marginHorizontal }}>
        {texts.explanation}
        <InlineLink words={texts.learnMore} onPress={learnMore} />
      </AppText>
      <View style={styles.band}>
        {periods.length === 1 && current ? (
          <View style={styles.only}>
            <PriceHistoryItem period={current} product={product} />
            <AutoSizeText role="titleSmall" maxLines={4} style={styles.tryIt}>
              {fill(texts.tryIt, { productName: product.name ?? '' })}
            </AutoSizeText>
          </View>
        ) : (
          <PriceRow periods={periods} product={product} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  band: { backgroundColor: separatorGrey },
  only: { minHeight: 375, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  tryIt: { textAlign: 'center' },
});
