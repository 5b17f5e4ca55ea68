import { useEffect } from 'react';
import { View } from 'react-native';
import { LabelScanEventRecord } from '../blocs/events/bloc_label_scan_event';
import { LabelScanResultsEventFetch } from '../blocs/events/bloc_label_scan_results_event';
import { labelScanBlocProvider } from '../blocs/label_scan_bloc';
import { LabelScanResultsBloc } from '../blocs/label_scan_results_bloc';
import type { LabelScanResult } from '../model/label_scan/label_scan_search_result';
import type { Product } from '../model/product/product';
import { useBlocState, useOwnedBloc } from '../shared/bloc_hooks';
import { useProvider } from '../shared/provider_container';
import { labelScanTexts as texts } from '../strings/uk/label_scan_texts';
import { FoundProducts } from '../widgets/label_scan/found_products';
import { ScanSuggestions } from '../widgets/label_scan/scan_suggestions';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';
import { ErrorText } from '../widgets/ui_library/messages/error_text';
import { ScrollPage } from '../widgets/ui_library/page/scroll_page';
import { FetchingIndicator } from '../widgets/ui_library/progress/fetching_indicator';
import { Separator } from '../widgets/ui_library/rows/separator';
import { AppText } from '../widgets/ui_library/text/app_text';

/**
 * Returns the heading above the wines. The list can be empty: not every recognised label belongs to a wine that the
 * shop knows.
 */
const headingOf = ({ length }: readonly Product[]) =>
  [texts.noResults, texts.bestMatch][length] ?? texts.severalMatches;

const describe = ({ name, urlString }: Product, offered: readonly Product[]) => ({
  chosen_result: name,
  chosen_result_url: urlString,
  options: offered.map((each) => each.name).join(','),
});

/** Lists the wines whose labels were recognised on a photo. */
export function LabelScanResultsPage({ results }: { results: readonly LabelScanResult[] }) {
  usePageAnalytics({ pageName: 'label_scan_results' });
  const fetch = () => new LabelScanResultsEventFetch(results);
  const bloc = useOwnedBloc(() => new LabelScanResultsBloc(), fetch);
  useBlocState(bloc);
  const scanBloc = useProvider(labelScanBlocProvider);
  const { hasFailed, isLoading, value: products = [] } = bloc.products;

  useEffect(() => {
    const names = results.map(({ targetData }) => targetData?.formattedName);
    scanBloc.track('view_label_scan_results_page', { results: names.join(',') });
  }, [results, scanBloc]);

  const chooseMatch = (product: Product) => {
    scanBloc.emitEvent(new LabelScanEventRecord(product.urlString ?? ''));
    scanBloc.track('label_scan_suggestion_selected', {
      ...describe(product, products),
      num_suggestions: String(products.length),
    });
  };
  const chooseOther = (product: Product, offered: readonly Product[]) =>
    scanBloc.track('label_scan_winemaker_product_selected', describe(product, offered));

  const renderBody = () => {
    if (isLoading) return <FetchingIndicator />;
    if (hasFailed && products.length === 0) {
      return <ErrorText onTap={() => bloc.emitEvent(fetch())} />;
    }
    return (
      <View style={{ gap: 24 }}>
        <View>
          <Separator spacingMultiplier={0} />
          <AppText role="titleSmall" isHeading style={{ marginVertical: 24 }}>
            {headingOf(products)}
          </AppText>
          <FoundProducts products={products} onChosen={chooseMatch} />
        </View>
        <ScanSuggestions bloc={bloc} onChosen={chooseOther} />
      </View>
    );
  };
  return <ScrollPage title={texts.results}>{renderBody()}</ScrollPage>;
}
