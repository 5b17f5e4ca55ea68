import type { Product } from '../../model/product/product';
import { openSheetOnce } from '../sheet/open_sheet_once';

export interface ReservationProps {
  product: Product;
  quantity: number;
  /** How many bottles a club sends, as a text. Wines have none. */
  caseQuantity?: string | undefined;
}

/** Offers to put a product aside. */
export function showReservation(props: ReservationProps): void {
  openSheetOnce(
    () => import('./open_reservation'),
    (sheet) => sheet.openReservation(props),
  );
}

/** Tells what it means to have wine put aside. */
export function showStelvoSheet(): void {
  openSheetOnce(
    () => import('./stelvo_sheet'),
    (sheet) => sheet.openStelvoSheet(),
  );
}
