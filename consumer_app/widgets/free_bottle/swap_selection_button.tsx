import { StyleSheet, View } from 'react-native';
import { FreeBottleEventSwap } from '../../blocs/events/bloc_free_bottle_event';
import { UpdateCartEventDecrease } from '../../blocs/events/bloc_update_cart_event';
import { freeBottleBlocProvider } from '../../blocs/free_bottle_bloc';
import type { CartItem } from '../../model/checkout/cart_item';
import type { Product } from '../../model/product/product';
import { brandBlue } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { strings } from '../../services/string_service';
import { useProvider } from '../../shared/provider_container';
import { useCurrentPage } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { freeBottleTexts as texts } from '../../strings/uk/free_bottle_texts';
import { sharedTexts } from '../../strings/uk/shared_texts';
import { basketBlocProvider } from '../../top_level_providers';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';

/**
 * Chooses the sample that is currently visible on the shelf. If this is the sample in the basket, and `lineToRemove` is
 * set, a second button removes it from the basket.
 */
export function SwapSelectionButton({
  freeBottleId,
  products,
  controller,
  lineToRemove,
  close,
}: {
  freeBottleId: number | undefined;
  products: readonly Product[];
  controller: ShelfController;
  lineToRemove: CartItem | undefined;
  close: () => void;
}) {
  const bloc = useProvider(freeBottleBlocProvider);
  const basketBloc = useProvider(basketBlocProvider);
  const marginHorizontal = useHorizontalPagePadding();
  const page = useCurrentPage(controller, products.length, 'up');
  const product = products[page];
  if (!product) return null;

  const label = page === 0 ? texts.stick : sharedTexts.swap;
  const eventProperties = () => ({
    free_bottle_id: String(freeBottleId),
    chosen_product: product.name,
    chosen_product_id: String(product.id),
  });
  const choose = () => {
    bloc.emitEvent(new FreeBottleEventSwap(freeBottleId, product.id, product.name ?? ''));
    close();
  };
  return (
    <View style={[styles.buttons, { marginHorizontal }]}>
      <CustomButton
        type={ButtonType.primary}
        disabled={!product.isInStock}
        eventName="swap_free_bottle"
        eventProperties={eventProperties}
        onPressed={choose}
      >
        {product.isInStock ? label : strings.tags.outOfStock}
      </CustomButton>
      {lineToRemove && page === 0 && (
        <CustomButton
          type={ButtonType.secondary}
          color={brandBlue}
          eventName="stick_with_current_free_bottle"
          eventProperties={eventProperties}
          onPressed={() => {
            basketBloc.emitEvent(new UpdateCartEventDecrease(lineToRemove, 1));
            close();
          }}
        >
          {texts.removeSample}
        </CustomButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 8, marginVertical: 8 } });
