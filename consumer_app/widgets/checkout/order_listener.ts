import type { OrderListener } from '../../blocs/checkout/order_placement';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { orderRoutes } from '../../routes/order_routes';
import { strings } from '../../services/string_service';
import { afterFrame } from '../../shared/after_frame';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';

const { shared } = strings;

/** Shows an order's outcome, even if a dialog covers the checkout or the customer has left it by opening a link. */
export const orderListener: OrderListener = {
  ordered(orderPlacedResponse, cartItems) {
    const order = { orderPlacedResponse, cartItems };
    afterFrame(() =>
      rootNavigator.replacePage(checkoutRoutes.checkout, orderRoutes.orderConfUpsell, order),
    );
  },
  notOrdered(reason) {
    void showAlertDialog({
      title: texts.notOrdered,
      content: reason === 'changed' ? texts.changedText : texts.notOrderedText,
      buttons: [{ label: shared.ok }],
    });
  },
};
