import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import type { CartItem } from '../../model/checkout/cart_item';
import { LayoutService } from '../../services/layout_service';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { ShelfController } from '../../shared/shelf_controller';
import { freeBottleTexts as texts } from '../../strings/uk/free_bottle_texts';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { Shelf } from '../shelves/shelf';
import { AppText } from '../ui_library/text/app_text';
import { WineItem } from '../wine_item/wine_item';
import { WineItemType, fromProduct, placeholder } from '../wine_item/wine_item_props';
import { SwapSelectionButton } from './swap_selection_button';

export interface SwapPickerProps {
  offer: FreeBottleResponse;
  /** The sample's line in the basket. If set, the customer can also remove the sample. */
  lineToRemove: CartItem | undefined;
  close: () => void;
}

export const showSwapPicker = (offer: FreeBottleResponse, lineToRemove?: CartItem) =>
  showVariableModalBottomSheet((close) => (
    <SwapPicker offer={offer} lineToRemove={lineToRemove} close={() => close()} />
  ));

/** Shows the current sample first, then its alternatives. */
function SwapPicker({ offer, lineToRemove, close }: SwapPickerProps) {
  const coverHeight = LayoutService.instance().coverHeight(useWindowDimensions());
  const paddingHorizontal = useHorizontalPagePadding();
  const [controller] = useState(() => new ShelfController());
  const { chosenProduct, id } = offer.freeBottle ?? {};
  const others = offer.alternatives.filter((product) => product.id !== chosenProduct?.id);
  const products = chosenProduct ? [chosenProduct, ...others] : others;
  const itemOptions = { itemType: WineItemType.Swap, coverHeight, showDescription: false };
  return (
    <View style={styles.picker}>
      <AppText role="headlineMedium" isTitle style={{ paddingHorizontal }}>
        {texts.stickOrSwap}
      </AppText>
      <Shelf
        isPicker
        controller={controller}
        items={products.map((product) => (
          <WineItem
            key={product.id}
            {...fromProduct(product, { ...itemOptions, path: 'free_bottle_swap_picker' })}
          />
        ))}
        placeholder={<WineItem {...placeholder({ ...itemOptions, showPriceLabel: false })} />}
      />
      <SwapSelectionButton
        freeBottleId={id}
        products={products}
        controller={controller}
        lineToRemove={lineToRemove}
        close={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({ picker: { gap: 16, paddingBottom: 8 } });
