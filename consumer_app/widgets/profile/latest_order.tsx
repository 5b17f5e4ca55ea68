import { Suspense, lazy } from 'react';
import { useOrdersSeen } from '../order/use_orders_seen';

const MyOrders = lazy(async () => ({ default: (await import('../order/my_orders')).MyOrders }));

/** Made when the tab is first selected, and anew when the customer comes back from an order. */
export function LatestOrder() {
  const ordersSeen = useOrdersSeen();
  if (ordersSeen === undefined) return null;
  return (
    <Suspense>
      <MyOrders key={ordersSeen} />
    </Suspense>
  );
}
