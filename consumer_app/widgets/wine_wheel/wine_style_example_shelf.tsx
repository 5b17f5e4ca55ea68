import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { WineProfileEventFetchExamples } from '../../blocs/events/bloc_wine_profile_event';
import { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { WineStyleService } from '../../services/wine_style_service';
import { useBlocState, useOwnedBloc } from '../../shared/bloc_hooks';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { wineWheelTexts } from '../../strings/uk/wine_wheel_texts';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { SnappingRow } from '../ui_library/page/snapping_row';
import { AppText } from '../ui_library/text/app_text';

/** Prevents examples from being shown as out of stock: they only illustrate the style. */
const plentyInStock = 100;

/** Shows a few wines of a style. Renders nothing while they load, or if there are none. */
export function WineStyleExampleShelf({ style }: { style: WineStyle }) {
  const bloc = useOwnedBloc(
    () => new WineProfileBloc(),
    () => new WineProfileEventFetchExamples(style),
  );
  const { state } = useBlocState(bloc);
  const window = useWindowDimensions();
  const paddingHorizontal = useHorizontalPagePadding();
  const examples = state?.examples ?? [];
  if (examples.length === 0) return null;
  const { color, text } = WineStyleService.buildStyleSpan(style);
  return (
    <View style={styles.shelf}>
      <AppText role="headlineMedium" isHeading style={{ paddingHorizontal }}>
        {wineWheelTexts.lookFor}
        <AppText role="headlineMedium" style={{ color }}>
          {text}
        </AppText>
      </AppText>
      <SnappingRow itemWidth={window.width - 2 * paddingHorizontal} inset={paddingHorizontal}>
        {examples.map((wine) => (
          <View key={wine.id} style={styles.card}>
            <ProductCard
              product={Object.assign(wine, { stockLevel: plentyInStock })}
              type={ProductCardType.PercentageMatch}
              path="wine_style_example_shelf"
              opensProduct={false}
            />
          </View>
        ))}
      </SnappingRow>
    </View>
  );
}

const styles = StyleSheet.create({ shelf: { gap: 24 }, card: { marginRight: 16 } });
