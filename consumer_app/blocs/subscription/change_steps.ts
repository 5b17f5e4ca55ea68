import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import { filledUpdateRequest } from '../../model/subscription/filled_update_request';
import type { SubscriptionValues } from '../../model/subscription/filled_update_request';
import type { SubscriptionUpdateRequest } from '../../model/subscription/subscription_update_request';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';
import type { ChangeOutcome } from '../../services/http/changes';
import { SubscriptionChangeService } from '../../services/subscription_change_service';
import type {
  NextCaseDetails,
  SubscriptionChangeOptions,
} from '../../services/subscription_change_service';
import { assignDefined } from '../../shared/defined_entries';
import { laterCasesTexts } from '../../strings/uk/subscription_refusal_texts';
import type { Caller } from '../bloc_event_state_base';
import type { Swap } from '../events/bloc_subscription_change_event';
import { hasAll, hasSettings, withSettings } from './sent_settings';
import type { ShownCase } from './shown_case';
import type { SubscriptionStore } from './subscription_store';
import { reportStaleCase } from './report_stale_case';

/** One request of a change to a subscription. Some changes need two. */
export interface ChangeStep {
  /** Identifies the change that the request makes. Two attempts at the same change have the same key. */
  readonly idempotencyKey: string;
  /**
   * Called with the reloaded next case before the request is sent. If it returns an outcome, the request isn't sent.
   */
  before?(nextCase: SubscriptionWinesResponse, caller: Caller): ChangeOutcome | undefined;
  /**
   * Set if the request includes all settings of the subscription. The latest settings are then loaded first, as they
   * can have changed on the website.
   */
  readonly sendsSettings?: boolean;
  send(
    caller: Caller,
    options: SubscriptionChangeOptions,
    latest?: CustomerSubscription,
  ): Promise<ChangeOutcome>;
  /**
   * Returns true if the loaded records include the change. Omit this function if the records never show the change. The
   * request must then be idempotent, because the app resends it after a lost response.
   */
  isDone?(): boolean;
  /**
   * If the back end refuses this step, the error message ends with this text. It says what the previous steps have
   * saved.
   */
  readonly savedBefore?: string;
  /** Updates the loaded records after the request has succeeded. Needed only if the response lacks the new values. */
  applyToRecords?(): void;
}

type Request = (
  request: SubscriptionUpdateRequest,
  caller: Caller,
  options: SubscriptionChangeOptions,
) => Promise<ChangeOutcome>;

/** The id that is sent as the reason for a cancellation if the customer gives none. */
const noReasonId = 29;

/** Creates the requests of each kind of change, for one subscription. */
export class ChangeSteps {
  private readonly service = SubscriptionChangeService.instance();

  constructor(
    private readonly store: SubscriptionStore,
    private readonly id: number,
    private readonly fallback: CustomerSubscription,
    private readonly shownCase: ShownCase,
  ) {}

  private get subscription(): CustomerSubscription {
    return this.store.subscriptionWithId(this.id) ?? this.fallback;
  }

  private get nextCase() {
    return this.store.subscriptionWinesCache.get(this.id);
  }

  /** Changes the settings of the subscription. They apply to all cases that haven't been assembled yet. */
  settings(values: SubscriptionValues): ChangeStep {
    const { service } = this;
    return {
      idempotencyKey: JSON.stringify(['settings', values]),
      ...this.sendWithSettings(values, (request, caller, options) =>
        service.updateCustomerSubscription(request, caller, {
          ...options,
          onChanged: (changed) => options.onChanged?.(withSettings(changed, request, values)),
        }),
      ),
      isDone: () => hasSettings(this.subscription, values),
    };
  }

  /** Changes the addresses or the card of the next case only. */
  nextCaseDetails(details: NextCaseDetails): ChangeStep {
    return this.onlyIfStillNext(this.detailsOfNextCase(details));
  }

  /**
   * Changes the addresses or the card of a case that the shop has already assembled. A change of all cases needs this
   * step in addition to `settings`, which only affects cases that haven't been assembled yet.
   */
  assembledCaseDetails(details: NextCaseDetails): ChangeStep {
    return {
      ...this.detailsOfNextCase(details),
      savedBefore: laterCasesTexts.saved,
      // Send the request if the next case has its own address and card, and isn't locked. Also send it if the case was
      // locked while the page was open, so that the back end's refusal informs the customer.
      before: ({ caseLocked, canChangeCaseDelivery }) =>
        canChangeCaseDelivery || (caseLocked && !this.shownCase.isLocked) ? undefined : 'done',
    };
  }

  private detailsOfNextCase(details: NextCaseDetails): ChangeStep {
    const membership = () => this.nextCase?.batchMembership;
    return {
      idempotencyKey: JSON.stringify(['next case', details]),
      send: (caller, options) =>
        this.service.updateNextCaseDetails(this.id, details, caller, options),
      isDone: () => hasAll(membership(), details),
      applyToRecords: () => assignDefined(membership() ?? {}, details),
    };
  }

  skip(): ChangeStep {
    const { service } = this;
    return this.onlyIfStillNext({
      idempotencyKey: 'skip',
      ...this.sendWithSettings({}, service.skipSubscription.bind(service)),
      isDone: () => this.nextCase?.caseSkipped === true,
      applyToRecords: () => {
        this.subscription.skipped = true;
      },
    });
  }

  unskip(): ChangeStep {
    const { service } = this;
    return this.onlyIfStillNext({
      idempotencyKey: 'unskip',
      ...this.sendWithSettings({}, service.unskipSubscription.bind(service)),
      isDone: () => this.nextCase?.caseSkipped === false,
      applyToRecords: () => {
        this.subscription.skipped = false;
        const membership = this.nextCase?.batchMembership;
        if (membership?.statusCode === 'S') membership.statusCode = undefined;
      },
    });
  }

  postpone(date: number): ChangeStep {
    const membership = () => this.nextCase?.batchMembership;
    return this.onlyIfStillNext({
      idempotencyKey: `postpone ${date}`,
      send: (caller, options) => this.service.postponeSubscription(this.id, date, caller, options),
      isDone: () => membership()?.postponeDate === date,
      applyToRecords: () =>
        assignDefined(membership() ?? {}, { postponeDate: date, statusCode: 'P' }),
    });
  }

  cancel(cancellationReasonId = noReasonId): ChangeStep {
    const { service } = this;
    const values = { cancellationReasonId };
    return {
      idempotencyKey: 'cancel',
      ...this.sendWithSettings(values, service.cancelSubscription.bind(service)),
      isDone: () => this.subscription.isCancelled,
      applyToRecords: () => {
        this.subscription.statusCode = 'Cancelled';
      },
    };
  }

  /**
   * Sends the reason for a cancellation that was already saved. The request includes the settings of the subscription.
   * They need no reload, because those of a cancelled subscription can't change.
   */
  reason(cancellationReasonId: number, cancellationReasonText: string | undefined): ChangeStep {
    const values = { statusCode: 'Cancelled', cancellationReasonId, cancellationReasonText };
    return {
      idempotencyKey: JSON.stringify(['reason', values]),
      send: (caller, options) =>
        this.service.updateCustomerSubscription(
          filledUpdateRequest(this.subscription, values),
          caller,
          { ...options, refusesDuplicates: false },
        ),
    };
  }

  /**
   * Swaps a bottle of the next case. The swap was applied if the case has more bottles of the new wine than before the
   * request, and fewer of the old one.
   */
  swap(swap: Swap): ChangeStep {
    const { newProduct, replacedProduct } = swap;
    const countBottles = () =>
      [newProduct, replacedProduct].map(({ id }) => this.countOf(id, swap.free));
    let previousCounts: number[] | undefined;
    return this.onlyIfStillNext({
      idempotencyKey: `swap ${replacedProduct.id} ${newProduct.id}${swap.free ? ' free' : ''}`,
      send: (caller, options) => {
        previousCounts = countBottles();
        return this.service.swapBottle(swap, caller, options);
      },
      isDone() {
        const [newBefore = Infinity, oldBefore = 0] = previousCounts ?? [];
        const [newNow = 0, oldNow = 0] = countBottles();
        return newNow > newBefore && oldNow < oldBefore;
      },
    });
  }

  /**
   * Sends a step's request only if the next case is still the one that the customer saw. If not, shows an error. Also
   * sends nothing if the change was already applied.
   */
  private onlyIfStillNext(step: ChangeStep): ChangeStep {
    const { shownCase } = this;
    return {
      ...step,
      idempotencyKey: `${step.idempotencyKey} ${shownCase.date}`,
      before(nextCase, caller) {
        if (step.isDone?.()) return 'done';
        if (shownCase.isStillNext(nextCase)) return undefined;
        return reportStaleCase(nextCase.formattedNextOrderDueDate, caller);
      },
    };
  }

  private sendWithSettings(
    values: SubscriptionValues,
    post: Request,
  ): Pick<ChangeStep, 'send' | 'sendsSettings'> {
    return {
      sendsSettings: true,
      // `latest` is missing if the reloaded list lacks the subscription: some back ends omit cancelled ones. Then use
      // the record that is already loaded.
      send: (caller, options, latest = this.subscription) =>
        post(filledUpdateRequest(latest, values), caller, options),
    };
  }

  private countOf(productId: number | undefined, isFree = false): number {
    const lines = this.nextCase?.batchCase?.batchCaseLines ?? [];
    return lines
      .filter(({ free = false }) => free === isFree)
      .flatMap((line) => (line.caseContents?.length ? line.caseContents : [line]))
      .filter(({ product }) => product?.id === productId)
      .reduce((sum, { quantity = 1 }) => sum + quantity, 0);
  }
}
