import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { CheckoutEventFetch, CheckoutEventUpdate } from '../../blocs/events/bloc_checkout_event';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { HeapService } from '../../services/heap_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { definedItems } from '../../shared/defined_items';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { Cards } from '../payment_cards/cards';
import { SelectAddress } from '../addresses/select_address';

/** For each kind of address: the title of its picker, its field in `CheckoutEventUpdate`, and the current value. */
const addressKinds = {
  shipping: {
    title: texts.chooseDeliveryAddress,
    field: 'shippingAddressId',
    selectedIdOf: ({ checkout }: CheckoutBloc) => checkout?.cart?.shippingAddressId,
  },
  preorder_shipping: {
    title: texts.chooseDeliveryAddress,
    field: 'preorderShippingAddressId',
    selectedIdOf: (bloc: CheckoutBloc) => bloc.preorderShippingAddressId,
  },
  billing: {
    title: texts.chooseBillingAddress,
    field: 'billingAddressId',
    selectedIdOf: ({ checkout }: CheckoutBloc) => checkout?.cart?.billingAddressId,
  },
} as const;

export function showAddressPicker(
  bloc: CheckoutBloc,
  addressType: keyof typeof addressKinds,
): void {
  const { title, field, selectedIdOf } = addressKinds[addressType];
  const isBilling = addressType === 'billing';
  const purpose = isBilling ? 'billing' : 'delivery';
  HeapService.instance().track(`show_change_${purpose}_address_bottom_sheet`);
  const offersStores = addressType === 'shipping' && canCollect(bloc) && !bloc.holdLocation;
  void showVariableModalBottomSheet((close) => (
    <SelectAddress
      bloc={bloc}
      title={title}
      getSelectedId={() => selectedIdOf(bloc)}
      // Pick-up stores can be delivery addresses, but not billing addresses.
      getAddresses={() => bloc.addresses(!isBilling)}
      addressType={addressType}
      onAddressSelected={(id) => bloc.emitEvent(new CheckoutEventUpdate({ [field]: id }))}
      onReload={() => bloc.emitEvent(new CheckoutEventFetch())}
      onClickAndCollect={
        offersStores
          ? () => {
              close();
              showStores(bloc);
            }
          : undefined
      }
    />
  ));
}

/**
 * True if the customer can choose a pick-up store. The app searches for stores near one of the customer's own
 * addresses, so they need at least one.
 */
export const canCollect = (bloc: CheckoutBloc): boolean => Boolean(bloc.addresses(false)?.length);

export const showStores = (bloc: CheckoutBloc): void =>
  void rootNavigator.push(checkoutRoutes.clickAndCollect, { bloc });

export function showCardPicker(bloc: CheckoutBloc): void {
  HeapService.instance().track('show_change_payment_card_bottom_sheet');
  void showVariableModalBottomSheet(() => (
    <Cards
      bloc={bloc}
      getCardId={() => bloc.checkout?.cart?.cardId}
      getCards={() => bloc.checkout?.cards && definedItems(bloc.checkout.cards)}
      path="checkout_page"
      onCardSelected={(cardId) => bloc.emitEvent(new CheckoutEventUpdate({ cardId }))}
      onReload={() => bloc.emitEvent(new CheckoutEventFetch())}
    />
  ));
}
