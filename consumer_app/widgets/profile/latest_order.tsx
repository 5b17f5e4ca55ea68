import { pageRoute } from '../../shared/navigation/page_route';
import { ReplacementPage } from '../navigation/replacement_page';
import { useLatestOrderKey } from '../order/use_latest_order_key';

// Don't use `React.lazy` here: React may start to render the view several times, and would load the order each time.
const myOrders = pageRoute('my_orders', async () => (await import('../order/my_orders')).MyOrders);

/**
 * Loads the latest order when the tab is first selected, and again when the customer returns after placing an order.
 */
export function LatestOrder() {
  const ordersSeen = useLatestOrderKey();
  if (ordersSeen === undefined) return null;
  return <ReplacementPage key={ordersSeen} route={myOrders} props={{}} />;
}
