import { View } from 'react-native';
import type { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import { useBlocState } from '../../shared/bloc_hooks';
import { searchTexts } from '../../strings/uk/search_texts';
import { WineItem } from '../product_cards/wine_item';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { FadeInWidget } from '../ui_library/motion/fade_in_widget';
import { AppText } from '../ui_library/text/app_text';

/** The wine that is recommended for the search, if there is one. */
export function PromotedWine({ bloc }: { bloc: PromotedWineBloc }) {
  const product = useBlocState(bloc).state?.product;
  if (!product) return null;
  return (
    <FadeInWidget key={product.urlString} milliseconds={400}>
      <AppText role="headlineMedium" isHeading>
        {searchTexts.recommended}
      </AppText>
      <View style={{ height: 8 }} />
      <WineItem
        product={product}
        path="search_page_promoted_wine"
        confirmationType={ConfirmationType.snackBar}
      />
    </FadeInWidget>
  );
}
