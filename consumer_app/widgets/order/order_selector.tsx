import { StyleSheet, View } from 'react-native';
import { RecentOrdersEventFetch } from '../../blocs/events/bloc_recent_orders_event';
import type { RecentOrdersBloc } from '../../blocs/recent_orders_bloc';
import { OrderOption, OrderOptionHelper } from '../../model/orders/order_option';
import { useBlocState } from '../../shared/bloc_hooks';
import { orderHistoryTexts as texts } from '../../strings/uk/order_history_texts';
import { fill } from '../../shared/fill';
import { BottomSheetPicker } from '../sheet/bottom_sheet_picker';
import { AppIcon } from '../icons/app_icon';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { useTextBounds } from '../ui_library/text/text_bounds';
import { TextOrView } from '../ui_library/text/text_or_view';

const { orderOptionToString } = OrderOptionHelper;
/**
 * The button's horizontal padding and borders, in points. Subtract these to get the width of the content, which
 * wouldn't fill the button by itself.
 */
const buttonMargins = 34;
const options = [OrderOption.orders, OrderOption.marketplace, OrderOption.preorders];

/** Lets the customer choose which kind of orders the history shows. */
export function OrderTypeSelector({ bloc }: { bloc: RecentOrdersBloc }) {
  useBlocState(bloc);
  const { width } = useTextBounds();
  const { orderOption = OrderOption.orders } = bloc;
  const label = orderOptionToString(orderOption);
  const choose = () =>
    void showVariableModalBottomSheet((close) => (
      <BottomSheetPicker
        label={texts.title}
        items={options.map((value) => ({ value, label: orderOptionToString(value) }))}
        selectedValue={orderOption}
        eventName="previous_order_type_selected"
        onSelected={(option) => {
          close();
          if (option !== orderOption) bloc.emitEvent(new RecentOrdersEventFetch(option));
        }}
      />
    ));
  return (
    <CustomButton
      type={ButtonType.secondary}
      eventName="show_previous_order_type_picker"
      accessibilityLabel={fill(texts.showing, { option: label })}
      onPressed={choose}
    >
      <View style={[styles.content, { width: width - buttonMargins }]}>
        <TextOrView style={styles.label}>{label}</TextOrView>
        <AppIcon name="chevronDown" size={20} />
      </View>
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
});
