import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { RecentOrdersService } from '../../services/recent_orders_service';

/**
 * The key for what shows the latest order. It changes when the customer comes back from another order, and
 * there is none before the page is first in front.
 */
export function useOrdersSeen(): number | undefined {
  const navigation = useNavigation();
  const [seen, setSeen] = useState(() =>
    navigation.isFocused() ? RecentOrdersService.placedOrders : undefined,
  );
  // Unlike `useIsFocused`, this renders nothing again when another page opens.
  useFocusEffect(useCallback(() => setSeen(RecentOrdersService.placedOrders), []));
  return seen;
}
