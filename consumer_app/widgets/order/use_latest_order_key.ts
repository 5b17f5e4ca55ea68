import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { RecentOrdersService } from '../../services/recent_orders_service';

/**
 * Returns a key for views of the latest order, so that they reload after a new order. The key changes when the customer
 * returns to the page after placing one. `undefined` until the page is first visible.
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
