import { StyleSheet, View } from 'react-native';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { Product } from '../../model/product/product';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { StaticComponent } from '../detail_page/static_component';
import { productPageTexts as texts } from '../../strings/uk/product_page_texts';
import { CardForSale } from '../product_cards/card_for_sale';
import { ProductCardType } from '../product_cards/product_card_type';
import { SheetHandle } from '../sheet/handle';
import { TopSheet } from '../sheet/top_sheet';
import { AppText } from '../ui_library/text/app_text';
import { ConfirmationType } from '../ui_library/buttons/button_enums';

const AddedToWishlistSheet = ({ product }: { product: Product }) => (
  <StaticComponent>
    <AppText role="headlineMedium">{texts.addedToWishlist}</AppText>
    <View style={styles.card}>
      <CardForSale
        product={product}
        type={ProductCardType.BasketConfirmation}
        confirmationType={ConfirmationType.snackBar}
        path="added_to_wishlist_sheet"
      />
    </View>
    <SheetHandle />
  </StaticComponent>
);

function confirm(product: Product): void {
  const sheet = new TopSheet();
  sheet.buildBar(<AddedToWishlistSheet product={product} />, texts.addedToWishlist);
  sheet.updateBar();
}

const styles = StyleSheet.create({ card: { marginTop: 24, marginBottom: 32 } });

/** Shows a confirmation at the top of the screen when the product was added to the wishlist. */
export const useWishlistConfirmation = (bloc: ProductDetailBloc): void =>
  useBlocEffect(
    bloc,
    ({ addedToWishlist }) => {
      const product = bloc.productDetailResponse.value?.product;
      if (addedToWishlist && product) confirm(product);
    },
    { replay: false },
  );
