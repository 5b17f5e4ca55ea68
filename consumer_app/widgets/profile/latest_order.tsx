import { useIsFocused } from '@react-navigation/native';
import { Suspense, lazy, useState } from 'react';
import { RecentOrdersService } from '../../services/recent_orders_service';

const MyOrders = lazy(async () => ({ default: (await import('../order/my_orders')).MyOrders }));

/** Made when the tab is first selected, and anew when the customer comes back from an order. */
export function LatestOrder() {
  const isInFront = useIsFocused();
  const { placedOrders } = RecentOrdersService;
  const [read, setRead] = useState<number>();
  if (isInFront && read !== placedOrders) setRead(placedOrders);
  if (read === undefined) return null;
  return (
    <Suspense>
      <MyOrders key={read} />
    </Suspense>
  );
}
