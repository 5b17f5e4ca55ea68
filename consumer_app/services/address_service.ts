import type { Caller } from '../blocs/bloc_event_state_base';
import type { Address } from '../model/checkout/address';
import { MyAddressesResponse } from '../model/my_addresses_response';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { CheckOptions } from './http/request_options';

/** An address as the customer has entered it. */
export interface NewAddress {
  readonly addressee: string;
  readonly line1: string;
  readonly line2: string;
  readonly city: string;
  /** The code of the county or state. `undefined` if the back end offers none to choose from. */
  readonly region: string | undefined;
  readonly postcode: string;
  /** The country's name, not its code. */
  readonly country: string;
}

export class AddressService {
  private static readonly shared = new AddressService();

  static instance(): AddressService {
    return this.shared;
  }

  /**
   * Returns the customer's addresses. Includes pick-up stores of previous orders, unless `hideHalAddresses` is true.
   */
  fetchAddresses(
    hideHalAddresses: boolean,
    caller: Caller,
    options: Pick<CheckOptions, 'allowReauthCancel' | 'onFailure'> = {},
  ): Promise<Address[] | undefined> {
    return callBackEnd(caller, 'get', path`customer/addresses`, {
      allowReauthCancel: 'resend',
      ...options,
      query: { hideHalAddresses },
      codes: { 404: () => [] },
      read: (data) => definedItems(MyAddressesResponse.fromJson(data).addresses),
    });
  }

  /**
   * Not idempotent: a second request can add the same address again. After a lost response, the caller has to show a
   * message.
   */
  addAddress(
    address: NewAddress,
    caller: Caller,
    options: Pick<ChangeOptions, 'isApplied' | 'refusesDuplicates'>,
  ): Promise<ChangeOutcome> {
    const { addressee, line1, line2, city, region, postcode, country } = address;
    return changeAtBackEnd(caller, 'post', path`customer/address/add`, {
      ...options,
      requiresResponseCode: false,
      query: {
        addressee,
        line1,
        line2,
        city,
        ...(region !== undefined && { region }),
        postcode,
        country,
      },
      allowRetry: false,
      logRequestParams: false,
      // Don't report a lost response: the page shows its own message for that.
      onFailure(failure) {
        if (failure.status !== 'lost') failure.report();
      },
    });
  }

  /** Also returns `done` if the address had already been removed. */
  removeAddress({ id }: Address, caller: Caller): Promise<ChangeOutcome> {
    return changeAtBackEnd(caller, 'post', path`customer/remove_address`, {
      query: { addressId: id },
      allowRetry: false,
      refusesDuplicates: true,
      isApplied: async () => {
        const addresses = await this.fetchAddresses(false, caller, silent);
        return addresses?.every((address) => address.id !== id);
      },
    });
  }

  setDefaultAddress(
    purpose: 'shipping' | 'billing',
    { id }: Address,
    caller: Caller,
  ): Promise<ChangeOutcome> {
    const paths = {
      shipping: path`customer/set_default_shipping_address`,
      billing: path`customer/set_default_billing_address`,
    };
    const flag = purpose === 'shipping' ? 'defaultShipping' : 'defaultBilling';
    return changeAtBackEnd(caller, 'post', paths[purpose], {
      query: { addressId: id },
      isApplied: async () => {
        const addresses = await this.fetchAddresses(false, caller, silent);
        return addresses?.some((address) => address.id === id && address[flag]);
      },
    });
  }
}
