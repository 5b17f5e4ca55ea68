import type { Caller } from '../blocs/bloc_event_state_base';
import { CountriesStatesResponse } from '../model/add_address/countries_states_response';
import { AccountBalance } from '../model/account/account_balance';
import { CustomerDetail } from '../model/account/customer_detail';
import type { DefaultState } from '../model/account/customer_detail';
import { Customer } from '../model/customer';
import { RevisionTracker } from '../shared/revision_tracker';
import { createCustomerGuard } from '../shared/create_customer_guard';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, silent } from './http/back_end_call';
import type { GetOptions } from './http/request_options';

/** Loads the record of the signed-in customer, and updates the copy stored on the device. */
export class CustomerService {
  private static readonly shared = new CustomerService();
  /** Records changes of the customer's record, to detect stale responses. */
  readonly changes = new RevisionTracker();

  static instance(): CustomerService {
    return this.shared;
  }

  getCustomer(
    caller: Caller,
    options: Pick<GetOptions, 'allowReauthCancel' | 'noRetryOnTimeout' | 'onFailure'> = {},
  ): Promise<Customer | undefined> {
    return callBackEnd(caller, 'get', path`customer/details`, {
      ...options,
      read: (data) => Customer.fromJson(object(data).customer),
    });
  }

  /**
   * Returns the state of the customer's default address, such as California. Shows no error on failure, since few
   * customers need the state.
   */
  getCustomerDefaultState(caller: Caller): Promise<DefaultState | undefined> {
    const id = AuthService.instance().customer?.id;
    if (id === undefined) throw new Error('No customer is signed in');
    return callBackEnd(caller, 'get', path`v1/customers/${id}`, {
      ...silent,
      read: (data) => CustomerDetail.fromJson(data).defaultState,
    });
  }

  fetchBalance(caller: Caller): Promise<AccountBalance | undefined> {
    return callBackEnd(caller, 'get', path`customer/account/balance`, {
      allowReauthCancel: true,
      read: (data) => AccountBalance.fromJson(data),
    });
  }

  /** Returns the countries and states in which customers can have addresses. */
  getCustomerCountriesAndStates(caller: Caller): Promise<CountriesStatesResponse | undefined> {
    return callBackEnd(caller, 'get', path`customer/address/countriesandstates`, {
      allowReauthCancel: 'resend',
      read: (data) => CountriesStatesResponse.fromJson(data),
    });
  }

  /**
   * Loads the customer's record with `read`, then updates the copy on the device. Drops the record if it was changed
   * while it was loading, or if another customer has signed in.
   */
  async renewLocalCustomer(read: () => Promise<Customer | undefined>): Promise<void> {
    const revision = this.changes.now();
    const isSameCustomer = createCustomerGuard();
    const customer = await read();
    if (customer && isSameCustomer() && !this.changes.hasChangedSince(revision))
      await this.updateLocalCustomer(customer);
  }

  updateLocalCustomer(customer: Customer): Promise<void> {
    return AuthService.instance().updateLocalValues(customer.birthday, {
      // Don't pass `undefined` for the title or mobile number: that would keep the stored value, which the customer may
      // have removed on the website.
      title: customer.title || ' ',
      contactMobile: customer.contactMobile ?? '',
      firstName: customer.firstName,
      lastName: customer.lastName,
      emailAddress: customer.emailAddress,
      contactNumber: customer.contactNumber,
      defaultStateCode: customer.defaultStateCode,
      sorvin: customer.sorvin,
    });
  }
}
