import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import type { CartItem } from '../../model/checkout/cart_item';
import { openSheetOnce } from '../sheet/open_sheet_once';

/**
 * Opens a sheet to choose between the offered free sample and its alternatives. Set `lineToRemove` to the sample's
 * basket line to let the customer remove the sample, too.
 */
export function showFreeBottleSwapper(offer: FreeBottleResponse, lineToRemove?: CartItem): void {
  openSheetOnce(
    () => import('./swap_picker'),
    (picker) => picker.showSwapPicker(offer, lineToRemove),
  );
}
