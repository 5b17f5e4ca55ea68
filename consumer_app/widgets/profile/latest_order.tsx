import { pageRoute } from '../../shared/navigation/page_route';
import { ReplacementPage } from '../navigation/replacement_page';
import { useLatestOrderKey } from '../order/use_latest_order_key';

// Load this view as a page, not with `React.lazy`. React may start the first render of a lazy view several times, and
// each time would load the order again.
const myOrders = pageRoute('my_orders', async () => (await import('../order/my_orders')).MyOrders);

/**
 * Loads the latest order when the tab is first selected, and again when the customer returns after placing an order.
 */
export function LatestOrder() {
  const orderKey = useLatestOrderKey();
  if (orderKey === undefined) return null;
  return <ReplacementPage key={orderKey} route={myOrders} props={{}} />;
}
