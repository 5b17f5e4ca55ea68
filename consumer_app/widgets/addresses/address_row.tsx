import { View } from 'react-native';
import type { Animated } from 'react-native';
import {
  MyAddressesEventRemove,
  MyAddressesEventSetDefaultBilling,
  MyAddressesEventSetDefaultDelivery,
} from '../../blocs/events/bloc_my_addresses_event';
import type { MyAddressesBloc } from '../../blocs/my_addresses_bloc';
import type { Address } from '../../model/checkout/address';
import { strings } from '../../services/string_service';
import { alertRed, brandBlue, darkGrey } from '../../shared/app_colors';
import { useHorizontalPagePadding } from '../../shared/use_horizontal_page_padding';
import { addressTexts as texts } from '../../strings/uk/address_texts';
import { fill } from '../../shared/fill';
import { confirmRemoval } from '../saved_items/confirm_removal';
import { SwipeableRow } from '../ui_library/rows/swipeable_row';
import type { SwipeableRowAction } from '../ui_library/rows/swipeable_row';
import { AddressTile } from './address_tile';

/** An address with swipe actions: make it the default for billing or delivery, or remove it. */
export function AddressRow({
  bloc,
  address,
  allowRemove,
  scrollOffset,
}: {
  bloc: MyAddressesBloc;
  address: Address;
  allowRemove: boolean;
  scrollOffset: Animated.Value;
}) {
  const paddingHorizontal = useHorizontalPagePadding();
  const { billing, delivery, remove } = strings.shared;
  const { defaultBilling, defaultShipping } = address;
  const actions: SwipeableRowAction[] = [];
  if (!defaultBilling && !address.isHoldLocation) {
    const makeDefault = new MyAddressesEventSetDefaultBilling(address);
    actions.push({ label: billing, color: darkGrey, onPress: () => bloc.emitEvent(makeDefault) });
  }
  if (!defaultShipping) {
    const makeDefault = new MyAddressesEventSetDefaultDelivery(address);
    actions.push({ label: delivery, color: brandBlue, onPress: () => bloc.emitEvent(makeDefault) });
  }
  if (allowRemove) {
    actions.push({
      label: remove,
      color: alertRed,
      onPress: () => void removeAfterConfirmation(bloc, address),
    });
  }
  return (
    <SwipeableRow scrollOffset={scrollOffset} actions={actions} opensByTap>
      <View style={{ paddingHorizontal, backgroundColor: 'white' }}>
        <AddressTile address={address} />
      </View>
    </SwipeableRow>
  );
}

async function removeAfterConfirmation(bloc: MyAddressesBloc, address: Address): Promise<void> {
  const warning = fill(texts.removeWarning, { firstLine: address.line1 ?? '' });
  const mayRemove =
    address.isLinkedToSubscription ||
    (await confirmRemoval('address', texts.removeQuestion, warning));
  if (!mayRemove) return;
  const options = { checkLinkedSubscriptions: true, fetchAfterRemove: false };
  bloc.emitEvent(new MyAddressesEventRemove(address, options));
}
