import { useState } from 'react';
import { SearchEventSort } from '../../blocs/events/bloc_search_event';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchPageResult } from '../../model/search/search_page_result';
import type { SortOrder } from '../../model/search/sort_order';
import { strings } from '../../services/string_service';
import { BottomSheetPicker } from '../bottom_sheet_picker';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';

/** Lets the customer choose an order. Nothing until results have offered some; those stay for the next ones. */
export function useSorting(
  bloc: SearchBloc,
  result: SearchPageResult | undefined,
): (() => void) | undefined {
  const [orders, setOrders] = useState<readonly SortOrder[]>([]);
  const offered = result?.sorts?.[0]?.orders;
  if (offered && offered !== orders) setOrders(offered);
  if (orders.length === 0) return undefined;

  return () =>
    void showVariableModalBottomSheet((close) => (
      <BottomSheetPicker
        label={strings.shared.sort}
        items={orders.map((order) => ({ label: order.friendlyName ?? '', value: order }))}
        selectedValue={bloc.sortOrder}
        isSelected={({ value }, selected) =>
          selected !== undefined && value.value === selected.value
        }
        eventName="search_sort_option_selected"
        onSelected={(order) => {
          bloc.emitEvent(new SearchEventSort(order));
          close();
        }}
      />
    ));
}
