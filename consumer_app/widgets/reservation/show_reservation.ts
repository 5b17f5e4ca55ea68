import type { Product } from '../../model/product/product';
import { openSheetOnce } from '../sheet/open_sheet_once';

export interface ReservationProps {
  product: Product;
  quantity: number;
  /** For wine clubs only: the number of bottles in each case. Defaults to the number in `product`. */
  caseQuantity?: string | undefined;
}

/** Opens the sheet to reserve a product. */
export function showReservation(props: ReservationProps): void {
  openSheetOnce(
    () => import('./open_reservation'),
    (sheet) => sheet.openReservation(props),
  );
}

/** Explains Stelvo, the shop's name for reserving each new vintage of a wine. */
export function showStelvoSheet(): void {
  openSheetOnce(
    () => import('./stelvo_sheet'),
    (sheet) => sheet.openStelvoSheet(),
  );
}
