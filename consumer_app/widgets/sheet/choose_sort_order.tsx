import { strings } from '../../services/string_service';
import { BottomSheetPicker } from './bottom_sheet_picker';
import { showVariableModalBottomSheet } from './variable_height_modal';

/** A sort order, with the field names of the back end. */
interface Order {
  readonly value?: string | undefined;
  readonly friendlyName?: string | undefined;
}

/** Opens a sheet in which the customer chooses how a list is sorted. */
export function chooseSortOrder<T extends Order>({
  orders,
  selected,
  onSelected,
}: {
  orders: readonly T[];
  selected: T | undefined;
  onSelected: (order: T) => void;
}): void {
  void showVariableModalBottomSheet((close) => (
    <BottomSheetPicker
      label={strings.shared.sort}
      items={orders.map((order) => ({ label: order.friendlyName ?? '', value: order }))}
      selectedValue={selected}
      isSelected={({ value }, current) => current !== undefined && value.value === current.value}
      eventName="search_sort_option_selected"
      onSelected={(order) => {
        onSelected(order);
        close();
      }}
    />
  ));
}
