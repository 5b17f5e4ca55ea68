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

/** One request of a change. */
export interface ChangeStep {
  /** The same for all that ask for the same. */
  readonly name: string;
  /** Hears of the next case as it is now, before anything is sent. An outcome ends the step. */
  before?(nextCase: SubscriptionWinesResponse, caller: Caller): ChangeOutcome | undefined;
  /** All settings go out with it. They can have changed on the website, so they are read first. */
  readonly sendsSettings?: boolean;
  send(
    caller: Caller,
    options: SubscriptionChangeOptions,
    latest?: CustomerSubscription,
  ): Promise<ChangeOutcome>;
  /** Whether what was loaded says that it is done. Without it nothing does, and sending it again does no harm. */
  isDone?(): boolean;
  /** Says what the previous steps have saved. The customer reads it after the reason if this step is refused. */
  readonly savedBefore?: string;
  /** Writes down what the back end does not send back. */
  keep?(): void;
}

type Request = (
  request: SubscriptionUpdateRequest,
  caller: Caller,
  options: SubscriptionChangeOptions,
) => Promise<ChangeOutcome>;

/** The reason that counts when the customer gives none. */
const noReason = 29;

/** What each change asks of the back end, for one subscription as it is now. */
export class ChangeSteps {
  private readonly service = SubscriptionChangeService.instance();

  constructor(
    private readonly store: SubscriptionStore,
    private readonly id: number,
    private readonly given: CustomerSubscription,
    private readonly shown: ShownCase,
  ) {}

  private get subscription(): CustomerSubscription {
    return this.store.subscriptionWithId(this.id) ?? this.given;
  }

  private get nextCase() {
    return this.store.subscriptionWinesCache.get(this.id);
  }

  /** All cases that have not been made up yet. */
  settings(values: SubscriptionValues): ChangeStep {
    const { service } = this;
    return {
      name: JSON.stringify(['settings', values]),
      ...this.posting(values, (request, caller, options) =>
        service.updateCustomerSubscription(request, caller, {
          ...options,
          onChanged: (changed) => options.onChanged?.(withSettings(changed, request, values)),
        }),
      ),
      isDone: () => hasSettings(this.subscription, values),
    };
  }

  /** The next case alone. */
  nextCaseDetails(details: NextCaseDetails): ChangeStep {
    return this.ofShownCase(this.detailsOfNextCase(details));
  }

  /** For a change of all cases: one that has been made up no longer follows its subscription, so it is told by itself. */
  madeUpCaseDetails(details: NextCaseDetails): ChangeStep {
    return {
      ...this.detailsOfNextCase(details),
      savedBefore: laterCasesTexts.saved,
      // It can have been made up since the page was opened. If it is even too late, the shop tells whoever does not know.
      before: ({ caseLocked, caseMadeUp }) =>
        caseMadeUp || (caseLocked && !this.shown.isLocked) ? undefined : 'done',
    };
  }

  private detailsOfNextCase(details: NextCaseDetails): ChangeStep {
    const membership = () => this.nextCase?.batchMembership;
    return {
      name: JSON.stringify(['next case', details]),
      send: (caller, options) =>
        this.service.updateNextCaseDetails(this.id, details, caller, options),
      isDone: () => hasAll(membership(), details),
      keep: () => assignDefined(membership() ?? {}, details),
    };
  }

  skip(): ChangeStep {
    const { service } = this;
    return this.ofShownCase({
      name: 'skip',
      ...this.posting({}, service.skipSubscription.bind(service)),
      isDone: () => this.nextCase?.caseSkipped === true,
      keep: () => {
        this.subscription.skipped = true;
      },
    });
  }

  unskip(): ChangeStep {
    const { service } = this;
    return this.ofShownCase({
      name: 'unskip',
      ...this.posting({}, service.unskipSubscription.bind(service)),
      isDone: () => this.nextCase?.caseSkipped === false,
      keep: () => {
        this.subscription.skipped = false;
        const membership = this.nextCase?.batchMembership;
        if (membership?.statusCode === 'S') membership.statusCode = undefined;
      },
    });
  }

  postpone(date: number): ChangeStep {
    const membership = () => this.nextCase?.batchMembership;
    return this.ofShownCase({
      name: `postpone ${date}`,
      send: (caller, options) => this.service.postponeSubscription(this.id, date, caller, options),
      isDone: () => membership()?.postponeDate === date,
      keep: () => assignDefined(membership() ?? {}, { postponeDate: date, statusCode: 'P' }),
    });
  }

  cancel(cancellationReasonId = noReason): ChangeStep {
    const { service } = this;
    const values = { cancellationReasonId };
    return {
      name: 'cancel',
      ...this.posting(values, service.cancelSubscription.bind(service)),
      isDone: () => this.subscription.isCancelled,
      keep: () => {
        this.subscription.statusCode = 'Cancelled';
      },
    };
  }

  /** Why the customer has cancelled. Nothing else of the subscription can have changed since, so it is not read again. */
  reason(cancellationReasonId: number, cancellationReasonText: string | undefined): ChangeStep {
    const values = { statusCode: 'Cancelled', cancellationReasonId, cancellationReasonText };
    return {
      name: JSON.stringify(['reason', values]),
      send: (caller, options) =>
        this.service.updateCustomerSubscription(
          filledUpdateRequest(this.subscription, values),
          caller,
          { ...options, refusesDuplicates: false },
        ),
    };
  }

  /** Done once the case has one more of the new bottle than when this was sent, and one fewer of the other. */
  swap(swap: Swap): ChangeStep {
    const { newProduct, replacedProduct } = swap;
    const count = () => [newProduct, replacedProduct].map(({ id }) => this.countOf(id, swap.free));
    let counts: number[] | undefined;
    return this.ofShownCase({
      name: `swap ${replacedProduct.id} ${newProduct.id}${swap.free ? ' free' : ''}`,
      send: (caller, options) => {
        counts = count();
        return this.service.swapBottle(swap, caller, options);
      },
      isDone() {
        const [more = Infinity, fewer = 0] = counts ?? [];
        const [added = 0, left = 0] = count();
        return added > more && left < fewer;
      },
    });
  }

  /** For what is meant for one case only. What holds already need not be sent. */
  private ofShownCase(step: ChangeStep): ChangeStep {
    const { shown } = this;
    return {
      ...step,
      name: `${step.name} ${shown.date}`,
      before(nextCase, caller) {
        if (step.isDone?.()) return 'done';
        if (shown.isStillNext(nextCase)) return undefined;
        return reportStaleCase(nextCase.formattedNextOrderDueDate, caller);
      },
    };
  }

  private posting(
    values: SubscriptionValues,
    post: Request,
  ): Pick<ChangeStep, 'send' | 'sendsSettings'> {
    return {
      sendsSettings: true,
      // Some lists have only what goes on.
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
