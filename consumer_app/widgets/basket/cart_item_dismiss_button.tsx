import { StyleSheet } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { BasketEventAcknowledgeMessage } from '../../blocs/events/bloc_basket_event';
import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { textGrey } from '../../shared/app_colors';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/** Dismisses the message about a product that sold out or is back in stock. */
export function CartItemDismissButton({ item, bloc }: { item: ExpiredCartItem; bloc: BasketBloc }) {
  const dismiss = () => {
    if (item.isUpdating) return;
    bloc.emitEvent(new BasketEventAcknowledgeMessage(item));
    HeapService.instance().track('dismiss_cart_item_message', {
      properties: () => ({
        product: item.name,
        product_url: item.productUrl,
        expiration_reason: item.expirationReason,
        back_in_stock: String(item.nowInStock ?? false),
        alternate_product: item.alternateProductName,
        alternate_product_url: item.alternateProductUrlString,
        quantity: item.quantity?.toString(),
      }),
    });
  };
  return (
    <PressableSurface
      role="button"
      aria-label={strings.kit.close}
      onPress={dismiss}
      style={styles.area}
    >
      <AppIcon name="cancel" size={24} color={textGrey} />
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
