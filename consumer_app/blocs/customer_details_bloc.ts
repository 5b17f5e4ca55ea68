import { AuthService } from '../services/auth_service';
import { CustomerService } from '../services/customer_service';
import { parseDateText } from '../shared/date_text';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  CustomerDetailsEventFetch,
  CustomerDetailsEventUpdate,
} from './events/bloc_customer_details_event';
import type { CustomerDetailsEvent } from './events/bloc_customer_details_event';
import { CustomerDetailsState } from './states/bloc_customer_details_state';

/** Loads the customer's own record and saves changes to it. */
export class CustomerDetailsBloc extends BlocEventStateBase<
  CustomerDetailsEvent,
  CustomerDetailsState
> {
  protected async *eventHandler(event: CustomerDetailsEvent): AsyncGenerator<CustomerDetailsState> {
    yield new CustomerDetailsState({ isFetching: true });
    if (event instanceof CustomerDetailsEventFetch) {
      await this.fetch(event);
      yield new CustomerDetailsState();
    } else if (event instanceof CustomerDetailsEventUpdate) {
      yield new CustomerDetailsState({ detailsUpdated: await this.update(event) });
    } else event satisfies never;
  }

  protected override failureState(): CustomerDetailsState {
    return new CustomerDetailsState();
  }

  private async fetch(event: CustomerDetailsEventFetch): Promise<void> {
    const service = CustomerService.instance();
    const caller = { event, bloc: this };
    const id = AuthService.instance().customer?.id;
    const defaultState = await service.getCustomerDefaultState(caller);
    const customer = await service.getCustomer(caller);
    // Somebody else may have signed in since.
    if (!customer || id !== AuthService.instance().customer?.id) return;
    if (defaultState) customer.defaultStateCode = defaultState.stateCode;
    await service.updateLocalCustomer(customer);
  }

  private async update(event: CustomerDetailsEventUpdate): Promise<boolean> {
    const { birthday, ...values } = event.form;
    const date = parseDateText(birthday) ?? AuthService.instance().customer?.birthday;
    const caller = { event, bloc: this };
    const outcome = await CustomerService.instance().postCustomerDetails(date, values, caller);
    if (outcome !== 'done') return false;
    // The new e-mail address is the back end's to confirm; the next fetch brings it.
    const { newEmailAddress: _, ...localValues } = values;
    await AuthService.instance().updateLocalValues(date, localValues);
    return true;
  }
}
