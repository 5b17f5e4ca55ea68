import { StyleSheet, View } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { fonts } from '../../app_theme_data';
import type { AbstractProduct } from '../../model/product/abstract_product';
import { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { argb } from '../../shared/app_colors';
import { useBlocState } from '../../shared/bloc_hooks';
import { useIsTablet } from '../../shared/theme_context';
import { fillCount } from '../../shared/fill';
import { CaseCover } from '../pictures/case_cover';
import { ProductCover } from '../pictures/product_cover';
import { CardColumn } from '../product_cards/card_layout';
import { ItemCard } from '../product_cards/item_card';
import { SheetHandle } from '../sheet/handle';
import { CustomShimmer } from '../shimmer/custom_shimmer';
import { ShimmerContainer, ShimmerTextLine } from '../shimmer/shimmer_shapes';
import { AppText } from '../ui_library/text/app_text';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PaddedElement } from '../ui_library/page/padded_element';

const path = 'basket_top_sheet';

interface BasketSheetProps {
  product: AbstractProduct;
  price: string;
  bloc: BasketBloc;
  onViewBasket: () => void;
}

/** Confirms an added product, and shows the number of items in the basket. */
export function BasketSheet(props: BasketSheetProps) {
  const { bloc, onViewBasket } = props;
  const { state } = useBlocState(bloc);
  const quantity = bloc.cartSummary?.totalQuantity ?? 0;
  const isKnown = !state?.fetchingSummary && !state?.summaryNetworkFailure && quantity > 0;
  if (!isKnown) return <Placeholder />;

  return (
    <PaddedElement>
      <AppText role="headlineMedium">{fillCount(texts.inYourBasket, quantity)}</AppText>
      <View style={styles.product}>
        <AddedProduct {...props} />
      </View>
      <CustomButton
        type={ButtonType.secondary}
        color={argb(0xbf333333)}
        eventName="view_basket"
        eventProperties={() => ({ path: 'add_to_cart_top_sheet' })}
        onPressed={onViewBasket}
      >
        {texts.viewBasket}
      </CustomButton>
      <View style={styles.handle}>
        <SheetHandle />
      </View>
    </PaddedElement>
  );
}

function AddedProduct({ product, price }: BasketSheetProps) {
  const isTablet = useIsTablet();
  const size = isTablet && { fontSize: 15 };
  const { name, urlString = '' } = product;
  return (
    <ItemCard
      cover={
        product instanceof Product && product.productTypeEnum !== ProductType.Case ? (
          <ProductCover
            productUrl={urlString}
            label={name}
            wineStyle={product.wineStyleEnum}
            likeThis={product.likeThisEnum}
            recommendationScore={product.recommendationScore}
            eventPath={path}
          />
        ) : (
          <CaseCover caseUrl={urlString} label={name} eventPath={path} />
        )
      }
      actions={
        <CardColumn
          texts={
            <AppText role="headlineSmall" style={size}>
              {name}
            </AppText>
          }
          bottomRow={
            <AppText role="titleMedium" style={[styles.price, size]}>
              {price}
            </AppText>
          }
        />
      }
      hasCardShape
    />
  );
}

function Placeholder() {
  return (
    <CustomShimmer
      builder={() => (
        <PaddedElement style={styles.placeholder}>
          <ShimmerTextLine />
          <ShimmerContainer height={75} />
          <ShimmerContainer height={50} />
          <SheetHandle />
        </PaddedElement>
      )}
    />
  );
}

const styles = StyleSheet.create({
  product: { marginTop: 24, marginBottom: 32 },
  price: { fontFamily: fonts.montserratBold, textAlign: 'right' },
  handle: { marginTop: 24 },
  placeholder: { paddingVertical: 16, gap: 24 },
});
