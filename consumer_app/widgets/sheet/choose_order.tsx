import { strings } from '../../services/string_service';
import { BottomSheetPicker } from './bottom_sheet_picker';
import { showVariableModalBottomSheet } from './variable_height_modal';

/** As the back end names the orders of a list. */
interface Order {
  readonly value?: string | undefined;
  readonly friendlyName?: string | undefined;
}

/** Lets the customer choose how a list is sorted. */
export function chooseOrder<T extends Order>({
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
