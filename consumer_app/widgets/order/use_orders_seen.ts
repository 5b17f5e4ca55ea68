import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { RecentOrdersService } from '../../services/recent_orders_service';

/**
 * The key for what shows the latest order. It changes when the customer comes back from another order, and
 * there is none before the page is first in front.
 */
export function useOrdersSeen(): number | undefined {
  const isInFront = useIsFocused();
  const { placedOrders } = RecentOrdersService;
  const [seen, setSeen] = useState<number>();
  if (isInFront && seen !== placedOrders) setSeen(placedOrders);
  return seen;
}
