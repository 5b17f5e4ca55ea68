import type { Address } from '../model/checkout/address';
import { AddressService } from '../services/address_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  MyAddressesEventFetch,
  MyAddressesEventRemove,
  MyAddressesEventSetDefaultBilling,
  MyAddressesEventSetDefaultDelivery,
} from './events/bloc_my_addresses_event';
import type { MyAddressesEvent } from './events/bloc_my_addresses_event';
import { SavedItems } from './saved_items';
import { MyAddressesState } from './states/bloc_my_addresses_state';

/** The customer's address book. */
export class MyAddressesBloc extends BlocEventStateBase<MyAddressesEvent, MyAddressesState> {
  private readonly saved = new SavedItems<Address>();

  get addresses(): readonly Address[] | undefined {
    return this.saved.shown;
  }

  protected async *eventHandler(event: MyAddressesEvent): AsyncGenerator<MyAddressesState> {
    if (event instanceof MyAddressesEventFetch) yield* this.fetch(event);
    else if (event instanceof MyAddressesEventRemove) yield* this.remove(event);
    else if (
      event instanceof MyAddressesEventSetDefaultDelivery ||
      event instanceof MyAddressesEventSetDefaultBilling
    ) {
      yield* this.setDefault(event);
    } else event satisfies never;
  }

  protected override failureState(): MyAddressesState {
    return new MyAddressesState({ hasNetworkFailure: true });
  }

  private async *fetch(event: MyAddressesEventFetch) {
    const caller = { event, bloc: this };
    const loading = this.saved.load(() =>
      AddressService.instance().fetchAddresses(event.hideHalAddresses, caller),
    );
    yield new MyAddressesState({ isFetching: true });
    const isLoaded = await loading;
    if (isLoaded !== undefined)
      yield new MyAddressesState({ isLoaded, hasNetworkFailure: !isLoaded });
  }

  private async *remove(event: MyAddressesEventRemove) {
    const { address, options } = event;
    if (options.checkLinkedSubscriptions && address.isLinkedToSubscription) {
      yield new MyAddressesState({ transferringAddress: address });
      return;
    }
    const service = AddressService.instance();
    const removal = this.saved.remove(
      address,
      service.removeAddress(address, { event, bloc: this }),
    );
    yield new MyAddressesState({ isFetching: true });
    const outcome = await removal;
    if (outcome === 'done') yield new MyAddressesState({ isLoaded: true, addressRemoved: true });
    else yield this.failureState();
    const wasDefault = address.defaultShipping || address.defaultBilling;
    const isOutdated = outcome === 'done' && (wasDefault || options.fetchAfterRemove);
    if (isOutdated || outcome === 'lost') this.reload();
  }

  private async *setDefault(
    event: MyAddressesEventSetDefaultDelivery | MyAddressesEventSetDefaultBilling,
  ) {
    yield new MyAddressesState({ isFetching: true });
    const purpose = event instanceof MyAddressesEventSetDefaultDelivery ? 'shipping' : 'billing';
    const caller = { event, bloc: this };
    const outcome = await AddressService.instance().setDefaultAddress(
      purpose,
      event.address,
      caller,
    );
    if (outcome !== 'done') yield this.failureState();
    if (outcome === 'done' || outcome === 'lost') this.reload();
  }

  private reload(): void {
    this.emitEvent(new MyAddressesEventFetch(false));
  }
}
