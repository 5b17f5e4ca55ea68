import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { RecentOrdersService } from '../../services/recent_orders_service';

/**
 * Returns a React key for a view that loads the latest order. After the customer has placed an order and returned to
 * the page, the key changes, so that the view reloads. `undefined` until the page is first visible.
 */
export function useLatestOrderKey(): number | undefined {
  const navigation = useNavigation();
  const [orderCount, setOrderCount] = useState(() =>
    navigation.isFocused() ? RecentOrdersService.placedOrders : undefined,
  );
  // Unlike `useIsFocused`, this doesn't render the view again when another page opens.
  useFocusEffect(useCallback(() => setOrderCount(RecentOrdersService.placedOrders), []));
  return orderCount;
}
