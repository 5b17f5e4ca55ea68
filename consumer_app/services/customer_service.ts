import type { Caller } from '../blocs/bloc_event_state_base';
import { CountriesStatesResponse } from '../model/add_address/countries_states_response';
import { AccountBalance } from '../model/account/account_balance';
import { CustomerDetail } from '../model/account/customer_detail';
import type { DefaultState } from '../model/account/customer_detail';
import { Customer } from '../model/customer';
import { RevisionTracker } from '../shared/revision_tracker';
import { createCustomerGuard } from '../shared/customer_guard';
import { object } from '../shared/json_model';
import { path } from '../shared/url';
import { AuthService } from './auth_service';
import { callBackEnd, silent } from './http/back_end_call';
import type { GetOptions } from './http/request_options';

/** Reads and writes the signed-in customer's own record, and keeps the stored copy in step. */
export class CustomerService {
  private static readonly shared = new CustomerService();
  /** What was asked for before the latest change of the record is old. */
  readonly changes = new RevisionTracker();

  static instance(): CustomerService {
    return this.shared;
  }

  getCustomer(
    caller: Caller,
    options: Pick<GetOptions, 'allowReauthCancel' | 'noRetryOnTimeout' | 'reportFailure'> = {},
  ): Promise<Customer | undefined> {
    return callBackEnd(caller, 'get', path`customer/details`, {
      ...options,
      read: (data) => Customer.fromJson(object(data).customer),
    });
  }

  /** Hardly anybody needs it, so nobody is told when it cannot be read. */
  getCustomerDefaultState(caller: Caller): Promise<DefaultState | undefined> {
    const id = AuthService.instance().customer?.id;
    if (id === undefined) throw new Error('Nobody is signed in');
    return callBackEnd(caller, 'get', path`v1/customers/${id}`, {
      ...silent,
      read: (data) => CustomerDetail.fromJson(data).defaultState,
    });
  }

  /** Of several requests that find the session expired, this one lets the customer go on, too. */
  fetchBalance(caller: Caller): Promise<AccountBalance | undefined> {
    return callBackEnd(caller, 'get', path`customer/account/balance`, {
      allowReauthCancel: true,
      read: (data) => AccountBalance.fromJson(data),
    });
  }

  /** Where the customer can have addresses. */
  getCustomerCountriesAndStates(caller: Caller): Promise<CountriesStatesResponse | undefined> {
    return callBackEnd(caller, 'get', path`customer/address/countriesandstates`, {
      allowReauthCancel: 'inPlace',
      read: (data) => CountriesStatesResponse.fromJson(data),
    });
  }

  /** Renews the stored copy, unless somebody else has signed in meanwhile, or the record has been changed. */
  async renewLocalCustomer(read: () => Promise<Customer | undefined>): Promise<void> {
    const asked = this.changes.now();
    const isSameCustomer = createCustomerGuard();
    const customer = await read();
    if (customer && isSameCustomer() && !this.changes.hasChangedSince(asked))
      await this.updateLocalCustomer(customer);
  }

  updateLocalCustomer(customer: Customer): Promise<void> {
    return AuthService.instance().updateLocalValues(customer.birthday, {
      // Whoever has given theirs up, as on the website, has an empty one.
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
