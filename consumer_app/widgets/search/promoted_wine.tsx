import { View, useWindowDimensions } from 'react-native';
import type { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import { LayoutService } from '../../services/layout_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { searchTexts } from '../../strings/uk/search_texts';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { AppText } from '../ui_library/text/app_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct } from '../wine_item/wine_item_props';

/** The wine recommended for the current search, if there is one. */
export function PromotedWine({ bloc }: { bloc: PromotedWineBloc }) {
  const product = useBlocState(bloc).state?.product;
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  if (!product) return null;
  return (
    <FadeInWidget key={product.urlString} milliseconds={400}>
      <AppText role="headlineMedium" isHeading>
        {searchTexts.recommended}
      </AppText>
      <View style={{ height: 8 }} />
      <WineItem
        {...fromProduct(product, {
          itemType: WineItemType.Featured,
          coverHeight,
          path: 'search_page_promoted_wine',
          confirmationType: ConfirmationType.snackBar,
        })}
      />
    </FadeInWidget>
  );
}
