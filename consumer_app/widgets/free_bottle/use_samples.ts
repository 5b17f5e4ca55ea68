import { freeBottleBlocProvider } from '../../blocs/free_bottle_bloc';
import type { Cart } from '../../model/checkout/cart';
import { FreeBottleService } from '../../services/free_bottle_service';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';

/**
 * Returns the free samples that are in the basket (`samples`), and those that the customer can still add (`offers`).
 */
export function useSamples(cart: Cart | undefined) {
  const bloc = useProvider(freeBottleBlocProvider);
  useBlocState(bloc);
  const all = bloc.freeBottleReply?.filteredData ?? [];
  const isInBasket = (offer: (typeof all)[number]) =>
    FreeBottleService.instance().freeBottleCartItem(offer, cart) !== undefined;
  return {
    offers: all.filter((offer) => offer.isOpen && !isInBasket(offer)),
    samples: all.filter(isInBasket),
  };
}
