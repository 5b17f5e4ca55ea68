import type { FreeBottleResponse } from '../../model/free_bottle/all_free_bottle_response';
import type { CartItem } from '../../model/checkout/cart_item';
import { reportError } from '../../shared/error_reporter';

/**
 * Lets the customer keep the free sample or choose another one. If `lineToRemove` is set to the sample's basket line,
 * they can also remove the sample.
 */
export function showFreeBottleSwapper(offer: FreeBottleResponse, lineToRemove?: CartItem): void {
  import('./swap_picker')
    .then((picker) => picker.showSwapPicker(offer, lineToRemove))
    .catch(reportError);
}
