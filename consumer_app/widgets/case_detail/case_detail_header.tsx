import { StyleSheet } from 'react-native';
import type { Case } from '../../model/product/case';
import { ImageService } from '../../services/image_service';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';
import { WineStyleService } from '../../services/wine_style_service';
import { DetailHeader } from '../detail_page/detail_header';
import { Indicator } from '../detail_page/indicator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** The picture of a case, with the amount that members save, and a band in the colours of its wine styles. */
export function CaseDetailHeader({ product, isBeer }: { product: Case; isBeer: boolean }) {
  const { customerPrice, listPrice = 0, sorvinPrice, urlString = '' } = product;
  const images = ImageService.instance();
  const hasSaving = sorvinPrice !== undefined && listPrice > sorvinPrice;
  return (
    <DetailHeader
      imageUrl={isBeer ? images.productBackground(urlString) : images.caseHeadline(urlString)}
      fit="contain"
      badge={
        hasSaving && (
          <SavingsIndicator
            saving={product.formattedSaving}
            youSave={customerPrice === sorvinPrice}
          />
        )
      }
      wineStyles={stylesOf(product)}
    />
  );
}

/** Returns the wine style and the quantity of each product in a case. */
export const stylesOf = ({ caseContents = [] }: Case) =>
  caseContents.flatMap(({ product: bottle, quantity = 1 }) =>
    bottle
      ? { style: WineStyleService.instance().styleFromParam(bottle.wineStyle), count: quantity }
      : [],
  );

function SavingsIndicator({ saving, youSave }: { saving: string; youSave: boolean }) {
  return (
    <Indicator size={70}>
      <AutoSizeText minFontSize={8} allowFontScaling={false} style={styles.line}>
        {(youSave ? texts.youSave : texts.sorvinsSave).trim()}
      </AutoSizeText>
      <AutoSizeText minFontSize={8} allowFontScaling={false} style={styles.line}>
        {saving}
      </AutoSizeText>
    </Indicator>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 12, color: 'white', textAlign: 'center', maxWidth: 62 },
});
