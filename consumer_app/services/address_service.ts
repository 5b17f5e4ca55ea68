import type { Caller } from '../blocs/bloc_event_state_base';
import type { Address } from '../model/checkout/address';
import { MyAddressesResponse } from '../model/my_addresses_response';
import { path } from '../shared/web_address';
import { callBackEnd } from './http/back_end_call';

export class AddressService {
  private static readonly shared = new AddressService();

  static instance(): AddressService {
    return this.shared;
  }

  /** The customer's addresses, if wanted without the stores to which they had orders sent. */
  fetchAddresses(hideHalAddresses: boolean, caller: Caller): Promise<Address[] | undefined> {
    return callBackEnd(caller, 'get', path`customer/addresses`, {
      query: { hideHalAddresses },
      codes: { 404: () => [] },
      read: (data) =>
        (MyAddressesResponse.fromJson(data).addresses ?? []).filter((each) => each !== undefined),
    });
  }
}
