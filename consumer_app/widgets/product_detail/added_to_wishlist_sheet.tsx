import { StyleSheet, View } from 'react-native';
import type { ProductDetailBloc } from '../../blocs/product_detail_bloc';
import type { Product } from '../../model/product/product';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { StaticComponent } from '../detail_page/static_component';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { CardForSale } from '../product_cards/card_for_sale';
import { ProductCardType } from '../product_cards/product_card_type';
import { SheetHandle } from '../sheet/handle';
import { TopSheet } from '../sheet/top_sheet';
import { AppText } from '../ui_library/text/app_text';
import { ConfirmationType } from '../ui_library/buttons/button_enums';

const textOf = (added: boolean) => {
  const { addedToWishlist, removedFromWishlist } = productPageTexts;
  return added ? addedToWishlist : removedFromWishlist;
};

/** Confirms a change of the wishlist. */
const AddedToWishlistSheet = ({ product, added }: { product: Product; added: boolean }) => (
  <StaticComponent>
    <AppText role="headlineMedium">{textOf(added)}</AppText>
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

function confirmWishlistChange(product: Product, added: boolean): void {
  const sheet = new TopSheet();
  sheet.buildBar(<AddedToWishlistSheet product={product} added={added} />, textOf(added));
  sheet.updateBar();
}

const styles = StyleSheet.create({ card: { marginTop: 24, marginBottom: 32 } });

/** Says at the top of a product's page that the product has been added. */
export const useWishlistConfirmation = (bloc: ProductDetailBloc): void =>
  useBlocEffect(
    bloc,
    ({ addedToWishlist }) => {
      const changed = bloc.productDetailResponse?.product;
      if (addedToWishlist && changed) confirmWishlistChange(changed, true);
    },
    { replay: false },
  );
