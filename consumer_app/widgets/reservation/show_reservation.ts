import type { Product } from '../../model/product/product';
import { reportError } from '../../shared/error_reporter';

export interface ReservationProps {
  product: Product;
  quantity: number;
  /** How many bottles a club sends, as a text. Wines have none. */
  caseQuantity?: string | undefined;
}

let isLoading = false;

/** Offers to put a product aside. A second tap while the sheet is being loaded opens no other one. */
export function showReservation(props: ReservationProps): void {
  if (isLoading) return;
  isLoading = true;
  import('./open_reservation')
    .then((sheet) => sheet.openReservation(props))
    .catch(reportError)
    .finally(() => {
      isLoading = false;
    });
}

/** Tells what it means to have wine put aside. */
export function showStelvoSheet(): void {
  import('./stelvo_sheet').then((sheet) => sheet.openStelvoSheet()).catch(reportError);
}
