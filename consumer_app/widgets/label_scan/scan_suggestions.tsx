import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { LabelScanResultsEventFetchAlternates } from '../../blocs/events/bloc_label_scan_results_event';
import type { LabelScanResultsBloc } from '../../blocs/label_scan_results_bloc';
import type { Product } from '../../model/product/product';
import { HeapService } from '../../services/heap_service';
import { labelScanTexts as texts } from '../../strings/uk/label_scan_texts';
import { FetchingIndicator } from '../ui_library/progress/fetching_indicator';
import { AppText } from '../ui_library/text/app_text';
import { TextLink } from '../ui_library/text/text_link';
import { FoundProducts } from './found_products';

/** Lets the customer load more wines by the same makers, in case the scan has found the wrong ones. */
export function ScanSuggestions({
  bloc,
  onChosen,
}: {
  bloc: LabelScanResultsBloc;
  onChosen: (product: Product, offered: readonly Product[]) => void;
}) {
  const { value: products = [] } = bloc.products;
  const { isLoading, value: makerProducts } = bloc.makerProducts;
  if (isLoading) return <FetchingIndicator />;
  if (!makerProducts) {
    const fetch = () => {
      bloc.emitEvent(new LabelScanResultsEventFetchAlternates());
      HeapService.instance().track('label_scan_results_fetch_alternates', {
        properties: () => ({ top_result: products[0]?.urlString }),
      });
    };
    return (
      <TextLink text={products.length === 1 ? texts.notThisOne : texts.notThere} onTap={fetch} />
    );
  }
  if (makerProducts.length === 0) return <AppText>{texts.noMore}</AppText>;
  return makerProducts.map(({ maker, products: offered }) => (
    <View key={maker.urlString} style={styles.maker}>
      <AppText isHeading>
        {texts.moreFrom}
        <Text style={styles.name}>{maker.name || texts.thisWinemaker}</Text>
      </AppText>
      <View>
        <FoundProducts products={offered} onChosen={(product) => onChosen(product, offered)} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  maker: { gap: 16 },
  name: { fontFamily: fonts.robotoBold },
});
