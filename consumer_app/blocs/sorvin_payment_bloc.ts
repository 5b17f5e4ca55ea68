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
 * What a member saves each month, and when. Whoever comes back to the page while a change is on its way, or tries one
 * again that was lost, finds there what comes of it.
 */
export class SorvinPaymentBloc extends BlocEventStateBase<SorvinPaymentEvent, SorvinPaymentState> {
  static readonly instance = singleton('customer', () => new SorvinPaymentBloc());

  /** Only what the back end has said: while nobody knows what it collects, there are none. */
  sorvinDetails: SorvinDetails | undefined;
  /** What the shop offers to save. */
  monthlyPaymentOptions: readonly number[] | undefined;
  isSaving = false;
  /** Known at once, while the latest state can still be that of the last visit. */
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
    // What is read before a change has been made would be old at once.
    if (this.isSaving) return;
    this.sorvinDetails = undefined;
    this.hasFailed = false;
    const { isLatest } = this.requests.begin();
    const service = SorvinPaymentService.instance();
    const caller = { event, bloc: this };
    const answers = Promise.all([
      service.fetchSorvinDetails(caller),
      service.fetchMonthlyPaymentOptions(caller),
    ]);
    yield new SorvinPaymentState();
    const [details, options] = await answers;
    // A change that was made since knows better.
    if (!isLatest()) return;
    if (details === SorvinDetails.none || (details?.paymentAmount !== undefined && options)) {
      this.sorvinDetails = details;
      this.monthlyPaymentOptions = options;
      yield new SorvinPaymentState();
    } else yield this.failureState();
  }

  private async *update(event: SorvinPaymentEventUpdate) {
    this.requests.begin();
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
    // What was known still holds.
    if (outcome === 'refused') details ??= this.sorvinDetails;
    // "Retry" can have sent it while nobody knew the rest.
    if (updated) details ??= await service.fetchSorvinDetails(caller);
    this.isSaving = false;
    this.sorvinDetails = updated && details ? details.changedBy(change) : details;
    this.hasFailed = !details;
    yield new SorvinPaymentState({
      updated,
      isUnclear: !updated && !details,
    });
  }
}

export const sorvinPaymentBlocProvider = singletonProvider(SorvinPaymentBloc.instance);
