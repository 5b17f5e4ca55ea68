import { StyleSheet, View } from 'react-native';
import {
  UpdateCartEventDecrease,
  UpdateCartEventIncrease,
} from '../../blocs/events/bloc_update_cart_event';
import type { BasketBloc } from '../../blocs/basket_bloc';
import type { CartItem } from '../../model/checkout/cart_item';
import { basketPageTexts as texts } from '../../strings/uk/basket_page_texts';
import { darkGrey, separatorGrey } from '../../shared/app_colors';
import type { IconName } from '../icons/icon_shapes';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { CircularIcon } from '../ui_library/rows/circular_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/**
 * The quantity of a basket line with its buttons, and the line's total price. If the quantity is higher than the stock,
 * shows a message instead.
 */
export function BasketQuantity({ item, bloc }: { item: CartItem; bloc: BasketBloc }) {
  const { quantity = 0, stock } = item;
  if (stock !== undefined && stock < quantity) {
    return (
      <AppText role="labelSmall" style={styles.stock}>
        {item.stockMessage}
      </AppText>
    );
  }
  const increase = () =>
    bloc.emitEvent(new UpdateCartEventIncrease(item, 1, 'basket/increase_quantity'));
  return (
    <View style={styles.row}>
      <QuantityRow
        item={item}
        size={16}
        // Free bottles have no "+" button: the next bottle would be charged.
        onIncrease={item.freeBottleId === undefined ? increase : undefined}
        onDecrease={() => bloc.emitEvent(new UpdateCartEventDecrease(item, 1))}
      />
      <View style={styles.total}>
        <AutoSizeText minFontSize={10} style={styles.amount}>
          {item.formattedTotalPrice}
        </AutoSizeText>
      </View>
    </View>
  );
}

const QuantityRow = ({
  item,
  size,
  onIncrease,
  onDecrease,
}: {
  item: CartItem;
  size: number;
  onIncrease: (() => void) | undefined;
  onDecrease: () => void;
}) => (
  <View style={styles.stepper}>
    <Step icon="minus" label={texts.decreaseQuantity} onPress={onDecrease} />
    <AppText allowFontScaling={false} style={[styles.quantity, { fontSize: size }]}>
      {item.quantity}
    </AppText>
    {onIncrease && <Step icon="plus" label={texts.increaseQuantity} onPress={onIncrease} />}
  </View>
);

const Step = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <PressableSurface role="button" aria-label={label} onPress={onPress} style={styles.step}>
    <View>
      <CircularIcon
        icon={icon}
        size={14}
        padding={3}
        iconColor={darkGrey}
        backgroundColor={separatorGrey}
      />
    </View>
  </PressableSurface>
);

const touchSize = 44;
const circleSize = 20;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The touch areas of the buttons are larger than their circles. Negative margins align the circles with the name, and
  // leave space for the price on small phones.
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: (circleSize - touchSize) / 2,
    marginRight: (circleSize - touchSize) / 2 + 4,
  },
  step: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  quantity: { minWidth: 20, textAlign: 'center', color: darkGrey },
  total: { flex: 1, alignItems: 'flex-end', pointerEvents: 'none' },
  amount: { fontSize: 16, color: darkGrey },
  stock: { minHeight: touchSize, paddingVertical: 8, textAlignVertical: 'center' },
});
