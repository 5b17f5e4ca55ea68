import type { Address } from '../model/checkout/address';
import { AddressService } from '../services/address_service';
import { SubscriptionChangeService } from '../services/subscription_change_service';
import { inheritOrigin } from '../shared/event_origin';
import type { Caller } from './bloc_event_state_base';
import {
  MyAddressesEventFetch,
  MyAddressesEventRemove,
  MyAddressesEventSetDefaultBilling,
  MyAddressesEventSetDefaultDelivery,
  MyAddressesEventTransferSubscriptions,
} from './events/bloc_my_addresses_event';
import type { MyAddressesEvent } from './events/bloc_my_addresses_event';
import { SavedItemsBloc } from './saved_items_bloc';
import type { SavedItemsState } from './saved_items_bloc';
import { MyAddressesState } from './states/bloc_my_addresses_state';
import { renewSubscriptions } from './subscription/renew_subscriptions';

export class MyAddressesBloc extends SavedItemsBloc<Address, MyAddressesEvent, MyAddressesState> {
  protected override readonly outlivesPage = (event: MyAddressesEvent) =>
    !(event instanceof MyAddressesEventFetch);
  protected readonly linkFields = [
    'billAddressId',
    'shipAddressId',
    'billingAddressId',
    'shippingAddressId',
  ];
  /** The latest fetch event. Reloads use the same `hideHalAddresses`. */
  private latestFetch = new MyAddressesEventFetch(false);

  get addresses(): readonly Address[] | undefined {
    return this.items;
  }

  protected async *eventHandler(event: MyAddressesEvent): AsyncGenerator<MyAddressesState> {
    const service = AddressService.instance();
    const caller = { event, bloc: this };
    if (event instanceof MyAddressesEventFetch) {
      this.latestFetch = event;
      yield* this.load(() => service.fetchAddresses(event.hideHalAddresses, caller));
    } else if (event instanceof MyAddressesEventRemove) {
      const { address, options } = event;
      const isDefault = Boolean(address.defaultShipping || address.defaultBilling);
      yield* this.remove({ item: address, isDefault, options, caller }, async () => {
        const outcome = await service.removeAddress(address, caller);
        if (outcome === 'done') renewSubscriptions(event);
        return outcome;
      });
    } else if (event instanceof MyAddressesEventSetDefaultDelivery) {
      yield* this.makeDefault('shipping', event.address, caller);
    } else if (event instanceof MyAddressesEventSetDefaultBilling) {
      yield* this.makeDefault('billing', event.address, caller);
    } else if (event instanceof MyAddressesEventTransferSubscriptions) {
      const { address, transferringAddress: previous } = event;
      const options = { checkLinkedSubscriptions: false, fetchAfterRemove: true };
      yield* this.transfer(
        previous,
        {
          caller,
          from: previous.id,
          to: address.id,
          send: (ids, changeOptions) =>
            SubscriptionChangeService.instance().updateSubscriptionAddress(
              ids,
              { from: previous, to: address },
              caller,
              changeOptions,
            ),
        },
        () =>
          this.eventHandler(inheritOrigin(new MyAddressesEventRemove(previous, options), event)),
      );
    } else event satisfies never;
  }

  private makeDefault(purpose: 'shipping' | 'billing', address: Address, caller: Caller) {
    return this.setDefault(purpose, address, caller, () =>
      AddressService.instance().setDefaultAddress(purpose, address, caller),
    );
  }

  protected stateOf({
    isRemoved: addressRemoved,
    transferring: transferringAddress,
    ...network
  }: SavedItemsState<Address>) {
    return new MyAddressesState({ ...network, addressRemoved, transferringAddress });
  }

  protected fetchEvent(): MyAddressesEvent {
    return new MyAddressesEventFetch(this.latestFetch.hideHalAddresses);
  }
}
