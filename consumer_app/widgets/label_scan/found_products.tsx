import { View } from 'react-native';
import type { Product } from '../../model/product/product';
import { openSuggestion } from '../search/open_suggestion';
import { SuggestionResult } from '../search/suggestion_result';
import { Separator } from '../ui_library/rows/separator';

/** Lists wines. A tap opens the wine's page. */
export const FoundProducts = ({
  products,
  onChosen,
}: {
  products: readonly Product[];
  onChosen: (product: Product) => void;
}) =>
  products.map((product) => {
    const { name, urlString = '' } = product;
    const open = () => {
      void openSuggestion({ urlString });
      onChosen(product);
    };
    return (
      <View key={urlString} style={{ paddingTop: 8 }}>
        <SuggestionResult title={name} url={urlString} onTap={open} />
        <Separator />
      </View>
    );
  });
