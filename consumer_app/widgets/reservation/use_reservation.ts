import { reservationsProvider } from '../../blocs/subscription/reservations';
import type { Reservation } from '../../blocs/subscription/reservations';
import type { Product } from '../../model/product/product';
import { useBlocState } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';

/** Returns the customer's reservation of a product, including one that they have just made on another page. */
export function useReservation(product: Product): Reservation | undefined {
  const reservations = useProvider(reservationsProvider);
  useBlocState(reservations);
  return reservations.reservationOf(product);
}
