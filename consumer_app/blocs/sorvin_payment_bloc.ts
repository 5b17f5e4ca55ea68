import { SorvinDetails } from '../model/account/sorvin_details';
import { silent } from '../services/http/back_end_call';
import { SorvinPaymentService } from '../services/sorvin_payment_service';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  SorvinPaymentEventFetch,
  SorvinPaymentEventUpdate,
} from './events/bloc_sorvin_payment_event';
import type { SorvinPaymentEvent } from './events/bloc_sorvin_payment_event';
import { RequestSequence } from './pieces/request_sequence';
import { SorvinPaymentState } from './states/bloc_sorvin_payment_state';

/**
 * Loads and changes the monthly payment of a member. The back end calls members "Sorvin". The bloc outlives its page,
 * so that the customer finds the result of a change when they come back.
 */
export class SorvinPaymentBloc extends BlocEventStateBase<SorvinPaymentEvent, SorvinPaymentState> {
  static readonly instance = singleton('customer', () => new SorvinPaymentBloc());

  /**
   * The monthly payment, as stored by the back end. `undefined` while loading, after a failed load, and while it is
   * unknown whether a change was applied.
   */
  sorvinDetails: SorvinDetails | undefined;
  /** The monthly amounts that the shop offers. */
  monthlyPaymentOptions: readonly number[] | undefined;
  isSaving = false;
  /**
   * True if the payment failed to load, or if it is unknown whether a change was saved. Views read this field, because
   * the latest state can be from an earlier visit to the page.
   */
  hasFailed = false;
  private readonly requests = new RequestSequence();

  protected async *eventHandler(event: SorvinPaymentEvent): AsyncGenerator<SorvinPaymentState> {
    if (event instanceof SorvinPaymentEventFetch) yield* this.fetch(event);
    else if (event instanceof SorvinPaymentEventUpdate) yield* this.update(event);
    else event satisfies never;
  }

  protected override failureState(): SorvinPaymentState {
    this.isSaving = false;
    this.hasFailed = true;
    return new SorvinPaymentState();
  }

  private async *fetch(event: SorvinPaymentEventFetch) {
    // Don't load while a change is in flight: the response would be stale once the change is applied.
    if (this.isSaving) return;
    this.sorvinDetails = undefined;
    this.hasFailed = false;
    const { isLatest } = this.requests.begin();
    const service = SorvinPaymentService.instance();
    const caller = { event, bloc: this };
    const responses = Promise.all([
      service.fetchSorvinDetails(caller),
      service.fetchMonthlyPaymentOptions(caller),
    ]);
    yield new SorvinPaymentState();
    const [details, options] = await responses;
    // Drop a stale response: a newer request or change has started.
    if (!isLatest()) return;
    if (details === SorvinDetails.none || (details?.paymentAmount !== undefined && options)) {
      this.sorvinDetails = details;
      this.monthlyPaymentOptions = options;
      yield new SorvinPaymentState();
    } else yield this.failureState();
  }

  private async *update(event: SorvinPaymentEventUpdate) {
    this.requests.invalidate();
    const service = SorvinPaymentService.instance();
    const caller = { event, bloc: this };
    const { change } = event;
    let details = this.sorvinDetails;
    this.isSaving = true;
    this.hasFailed = false;
    yield new SorvinPaymentState();
    const outcome = await service.updatePayment(change, caller, {
      async isApplied() {
        details = await service.fetchSorvinDetails(caller, silent);
        return details && !details.changesIn(change);
      },
    });
    const updated = outcome === 'done';
    // If the back end has refused the change, the previous details still apply.
    if (outcome === 'refused') details ??= this.sorvinDetails;
    // `details` can be missing if an earlier change got no response. Load it now that this change has succeeded.
    if (updated) details ??= await service.fetchSorvinDetails(caller);
    this.isSaving = false;
    this.sorvinDetails = updated && details ? details.withChange(change) : details;
    this.hasFailed = !details;
    yield new SorvinPaymentState({
      updated,
      isOutcomeUnknown: !updated && !details,
    });
  }
}

export const sorvinPaymentBlocProvider = singletonProvider(SorvinPaymentBloc.instance);
