import { StyleSheet, View } from 'react-native';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { FormatService } from '../../services/format_service';
import { freeBottleTexts } from '../../strings/uk/free_bottle_texts';
import { Indicator } from '../detail_page/indicator';
import { AutoSizeText } from '../ui_library/text/auto_size_text';

/** Shows the normal price of a free sample. */
export function FreeBottleWorthOverlay({
  product,
}: {
  product: Pick<AbstractProduct, 'listPrice'>;
}) {
  const { listPrice } = product;
  if (listPrice === undefined) return null;
  return (
    <Indicator size={70}>
      <View style={styles.words}>
        {[freeBottleTexts.worth, FormatService.instance().currencyFormatter.format(listPrice)].map(
          (line) => (
            <AutoSizeText key={line} allowFontScaling={false} style={styles.word}>
              {line}
            </AutoSizeText>
          ),
        )}
      </View>
    </Indicator>
  );
}

const styles = StyleSheet.create({
  words: { paddingHorizontal: 8, alignSelf: 'stretch' },
  word: { color: 'white', textAlign: 'center' },
});
