import { CustomerService } from '../services/customer_service';
import { HeapService } from '../services/heap_service';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { AccountEvent } from './events/bloc_account_event';
import { AccountState } from './states/bloc_account_state';

/**
 * The customer's account balance. Loaded each time they open their profile, and reloaded after a rating that can cause
 * a refund.
 */
export class AccountBloc extends BlocEventStateBase<AccountEvent, AccountState> {
  static readonly instance = singleton('customer', () => new AccountBloc());
  private latestEvent: AccountEvent | undefined;

  protected async *eventHandler(event: AccountEvent): AsyncGenerator<AccountState> {
    this.latestEvent = event;
    const balance = await CustomerService.instance().fetchBalance({ event, bloc: this });
    // Ignore a stale response: a newer request has been sent.
    if (event !== this.latestEvent) return;
    if (!balance) {
      yield new AccountState();
      return;
    }
    const { accountBalance, voucherBalance } = balance;
    HeapService.instance().track('fetch_account_balance', {
      properties: () => ({
        balance: accountBalance?.toString(),
        voucher_balance: voucherBalance?.toString(),
      }),
    });
    yield new AccountState({ accountBalance });
  }

  protected override failureState(): AccountState {
    return new AccountState();
  }
}

export const accountBlocProvider = singletonProvider(AccountBloc.instance);
