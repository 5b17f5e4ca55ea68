import type { Country } from '../model/add_address/country';
import type { CountyState } from '../model/add_address/county_state';
import type { Address } from '../model/checkout/address';
import { AddressService } from '../services/address_service';
import { CustomerService } from '../services/customer_service';
import { silent } from '../services/http/back_end_call';
import { readModifyWrite } from '../services/http/read_modify_write';
import type { ChangeOutcome } from '../services/http/changes';
import { HttpService } from '../services/http_service';
import { singleton } from '../shared/singletons';
import { SerialQueue } from '../shared/serial_queue';
import { InFlight } from '../shared/in_flight';
import { definedItems } from '../shared/defined_items';
import { addressTexts } from '../strings/uk/address_texts';
import { BlocEventStateBase } from './bloc_event_state_base';
import { AddAddressEventAdd, AddAddressEventFetch } from './events/bloc_add_address_event';
import type { AddAddressEvent } from './events/bloc_add_address_event';
import { IdempotentChanges } from './pieces/idempotent_changes';
import { AddAddressState } from './states/bloc_add_address_state';
import { renewSubscriptions } from './subscription/renew_subscriptions';

/**
 * The addresses that are being saved. All address forms share them, since the customer can close the form and open a
 * new one before the address is saved.
 */
const additions = singleton('customer', () => ({
  queue: new SerialQueue(),
  inFlight: new InFlight<string, ChangeOutcome>(),
  /**
   * Prevents duplicates after a lost response. Stores the ids that the address book contained before the first attempt.
   * If the address was saved after all, it has another id.
   */
  idempotentChanges: new IdempotentChanges<ReadonlySet<number | undefined>>(),
}));

/**
 * Loads the countries and counties for an address form, and saves the new address. Prevents duplicates when the
 * customer retries.
 */
export class AddAddressBloc extends BlocEventStateBase<AddAddressEvent, AddAddressState> {
  protected override readonly outlivesPage = (event: AddAddressEvent) =>
    event instanceof AddAddressEventAdd;
  countries: readonly Country[] = [];
  states: readonly CountyState[] = [];
  /** The country of the customer's account, which the form preselects. */
  defaultCountry: Country | undefined;
  private isAdding = false;

  /** `onSaving` is called each time the customer saves the form, with a promise of the outcome. */
  constructor(private readonly onSaving?: (outcome: Promise<ChangeOutcome>) => void) {
    super();
  }

  protected async *eventHandler(event: AddAddressEvent): AsyncGenerator<AddAddressState> {
    if (event instanceof AddAddressEventFetch) {
      yield new AddAddressState({ isFetching: true });
      const isLoaded = await this.fetch(event);
      yield new AddAddressState({ hasNetworkFailure: !isLoaded });
    } else if (event instanceof AddAddressEventAdd) {
      if (this.isAdding) return;
      this.isAdding = true;
      yield new AddAddressState({ isFetching: true });
      const { queue, inFlight } = additions();
      const idempotencyKey = JSON.stringify(event.address);
      const saving = inFlight.share(idempotencyKey, () =>
        queue.run(() => this.add(event, idempotencyKey)),
      );
      this.onSaving?.(saving.catch(() => 'lost'));
      const outcome = await saving.catch((error: unknown) => {
        this.isAdding = false;
        throw error;
      });
      const addressAdded = outcome === 'done';
      // Once the address is saved, keep ignoring taps on "Save".
      this.isAdding = addressAdded;
      if (outcome === 'done' || outcome === 'lost') renewSubscriptions(event);
      yield new AddAddressState({
        addressAdded,
        hasNetworkFailure: !addressAdded,
      });
    } else event satisfies never;
  }

  protected override failureState(): AddAddressState {
    return new AddAddressState({ hasNetworkFailure: true });
  }

  private async fetch(event: AddAddressEventFetch): Promise<boolean> {
    const caller = { event, bloc: this };
    const response = await CustomerService.instance().getCustomerCountriesAndStates(caller);
    const { countries, country, states } = response ?? {};
    this.countries = definedItems(countries);
    this.states = definedItems(states);
    this.defaultCountry = this.countries.find(({ name }) => name === country);
    return this.countries.length > 0;
  }

  private add(event: AddAddressEventAdd, idempotencyKey: string): Promise<ChangeOutcome> {
    const caller = { event, bloc: this };
    const service = AddressService.instance();
    return readModifyWrite(
      (options) => service.fetchAddresses(false, caller, options),
      async (addresses) => {
        let latestAddresses: readonly Address[] | undefined;
        const outcome = await additions().idempotentChanges.apply({
          idempotencyKey,
          caller,
          before: new Set(addresses.map(({ id }) => id)),
          isApplied: async (previousIds) => {
            latestAddresses = await service.fetchAddresses(false, caller, silent);
            return latestAddresses?.some(
              (each) => !previousIds.has(each.id) && addressKey(each) === addressKey(event.address),
            );
          },
          send: (changeOptions) => service.addAddress(event.address, caller, changeOptions),
          // Report nothing here: the code below reports a lost response.
          onFailure: () => {},
        });
        if (outcome === 'lost') {
          const text = latestAddresses ? addressTexts.notAdded : addressTexts.notClear;
          HttpService.instance().showError(text, caller);
        }
        return outcome;
      },
    );
  }
}

/**
 * Identifies an address by the letters and digits of its first line and postcode. The back end may change case, spaces
 * and punctuation.
 */
const addressKey = ({ line1 = '', postcode = '' }: Pick<Address, 'line1' | 'postcode'>): string =>
  `${line1} ${postcode}`.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');
