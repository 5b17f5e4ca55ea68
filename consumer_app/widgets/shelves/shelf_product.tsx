import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import { Product } from '../../model/product/product';
import { DisplayType } from '../../services/device_service';
import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { useSmallCover } from './use_small_cover';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';

const smallItem = {
  itemType: WineItemType.Recommendation,
  phoneDisplayType: DisplayType.small,
  forcePhoneLayout: true,
};

const anyProduct = new Product({ customerPrice: 9.99, stockLevel: 2 });

interface ShelfProductProps {
  product: Product;
  /** Set on the basket page. Each product then has a button to add it to the basket. */
  basketBloc: BasketBloc | undefined;
  eventPath: string;
  eventProperties: (() => EventProperties) | undefined;
}

/** An item of a `SmallProductShelf`. */
export const ShelfProduct = memo(function ShelfProduct({
  basketBloc,
  eventPath,
  eventProperties,
  product,
}: ShelfProductProps) {
  const cover = useSmallCover();
  const item = fromProduct(product, {
    ...smallItem,
    coverHeight: cover.height,
    path: eventPath,
    eventProperties,
    confirmationType: ConfirmationType.snackBar,
    showSmallPriceLabel: !basketBloc,
    autoSizeText: false,
    largeIcon: false,
  });
  return (
    <View style={[styles.column, { width: cover.width }]}>
      <WineItem {...item} />
      {basketBloc && (
        <ProductButton
          buttonType={AddToBasketButtonType.small}
          product={product}
          path={`basket_page_upsell/${basketBloc.upsellType}`}
          eventProperties={eventProperties}
          suppressConfirmation
          reloadsBasket
        />
      )}
    </View>
  );
});

/**
 * An empty item with a name of three lines, to reserve the greatest possible height. Set `hasTag` and `hasButton` if
 * items on the shelf can have a tag or a button.
 */
export function ShelfProductPlaceholder({
  hasTag,
  hasButton,
}: {
  hasTag: boolean;
  hasButton: boolean;
}) {
  const cover = useSmallCover();
  return (
    <View style={[styles.column, { width: cover.width }]}>
      <WineItem
        {...placeholder({
          ...smallItem,
          coverHeight: cover.height,
          showDescription: true,
          showPriceLabel: false,
          showSmallPriceLabel: !hasButton,
          namePlaceholder: '…\n…\n…',
          isCase: hasTag,
          specialDelivery: hasTag,
        })}
      />
      {hasButton && (
        <ProductButton
          buttonType={AddToBasketButtonType.small}
          product={anyProduct}
          path="placeholder"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'space-between' },
});
