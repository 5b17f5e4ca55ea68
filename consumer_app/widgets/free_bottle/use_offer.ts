import { FreeBottleEventSwap } from '../../blocs/events/bloc_free_bottle_event';
import { freeBottleBlocProvider } from '../../blocs/free_bottle_bloc';
import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import { FreeBottleService } from '../../services/free_bottle_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { basketBlocProvider } from '../../top_level_providers';

/**
 * Returns the data for a view that offers a free sample, such as whether the sample is in the basket, and a function
 * that adds it.
 */
export function useOffer(offer: FreeBottleResponse) {
  const bloc = useProvider(freeBottleBlocProvider);
  const basketBloc = useProvider(basketBlocProvider);
  const { state } = useBlocState(bloc);
  useBlocState(basketBloc);

  const { cart } = basketBloc;
  const { chosenProduct, chosenProductId, id } = offer.freeBottle ?? {};
  const service = FreeBottleService.instance();
  const cartItem = service.freeBottleCartItem(offer, cart);
  const isSwapping = state?.isSwapping ?? false;
  return {
    cart,
    cartItem,
    isSwapping,
    availability: {
      isInBasket: cartItem !== undefined,
      isOutOfStock: service.chosenFreeBottleIsOutOfStock(offer, cart),
    },
    add: () => {
      if (isSwapping) return;
      const productId = chosenProductId ?? chosenProduct?.id;
      bloc.emitEvent(new FreeBottleEventSwap(id, productId, chosenProduct?.name ?? ''));
    },
    eventProperties: () => ({
      free_bottle_id: String(id),
      chosen_product: chosenProduct?.name,
      chosen_product_id: String(chosenProductId),
      path: 'basket_page',
    }),
  };
}
