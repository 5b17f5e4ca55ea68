import { useState } from 'react';
import { SearchEventSort } from '../../blocs/events/bloc_search_event';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchPageResult } from '../../model/search/search_page_result';
import type { SortOrder } from '../../model/search/sort_order';
import { chooseSortOrder } from '../sheet/choose_sort_order';

/**
 * Returns a function that lets the customer choose a sort order. Returns `undefined` until a response lists the
 * available sort orders. If later responses omit them, the previous ones stay available.
 */
export function useSorting(
  bloc: SearchBloc,
  result: SearchPageResult | undefined,
): (() => void) | undefined {
  const [orders, setOrders] = useState<readonly SortOrder[]>([]);
  const newOrders = result?.sorts?.[0]?.orders;
  if (newOrders && newOrders !== orders) setOrders(newOrders);
  if (orders.length === 0) return undefined;
  return () =>
    chooseSortOrder({
      orders,
      selected: bloc.sortOrder,
      onSelected: (order) => bloc.emitEvent(new SearchEventSort(order)),
    });
}
