import { pageRoute } from '../../shared/navigation/page_route';
import { ReplacementPage } from '../navigation/replacement_page';
import { useOrdersSeen } from '../order/use_orders_seen';

// Not by `lazy`: React can begin such a view several times, and each one would ask for the order.
const myOrders = pageRoute('my_orders', async () => (await import('../order/my_orders')).MyOrders);

/** Made when the tab is first selected, and anew when the customer comes back from an order. */
export function LatestOrder() {
  const ordersSeen = useOrdersSeen();
  if (ordersSeen === undefined) return null;
  return <ReplacementPage key={ordersSeen} route={myOrders} props={{}} />;
}
