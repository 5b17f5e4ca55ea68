import type { AssortmentType } from '../../model/product/assortment_type';
import { reservationRoutes } from '../../routes/reservation_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Opens the list of all wines, or of all wine clubs, that can be reserved. */
export const showReservable = (
  title: string,
  assortmentType: AssortmentType.SVO | AssortmentType.SVOCases,
): void => void rootNavigator.push(reservationRoutes.stelvoProducts, { title, assortmentType });
