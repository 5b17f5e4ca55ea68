import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/**
 * Returns the due date of the subscription. It identifies a next case that has no delivery dates of its own yet,
 * because it stays the same when the shop assembles the case.
 */
const orderDateOf = (nextCase: SubscriptionWinesResponse | undefined) =>
  nextCase?.customerSubscription?.updateRequest?.nextOrderDueDate;

function hasOwnDates({ batchMembership, caseSkipped }: SubscriptionWinesResponse): boolean {
  const { batchRun, postponeDate } = batchMembership ?? {};
  return !caseSkipped && (postponeDate ?? batchRun?.estimatedDeliveryRangeFrom) !== undefined;
}

/**
 * The maximum difference between two dates of the same case, in milliseconds. Two cases of one subscription are at
 * least a month apart.
 */
const maxDateShift = 14 * 24 * 60 * 60 * 1000;

/**
 * The next case that the customer saw when they made a change. Detects whether another case is next by the time the
 * change is sent.
 */
export class ShownCase {
  /** The due date of the case, as shown to the customer. */
  readonly date: string | undefined;
  readonly isLocked: boolean;
  private readonly orderDate: number | undefined;

  constructor(private readonly shown: SubscriptionWinesResponse | undefined) {
    this.date = shown?.formattedNextOrderDueDate;
    this.isLocked = shown?.caseLocked ?? false;
    this.orderDate = shown && hasOwnDates(shown) ? undefined : orderDateOf(shown);
  }

  isStillNext(latest: SubscriptionWinesResponse): boolean {
    return (
      !this.shown ||
      latest.formattedNextOrderDueDate === this.date ||
      (this.orderDate !== undefined && orderDateOf(latest) === this.orderDate) ||
      this.hasMoved(latest)
    );
  }

  /**
   * True if the latest case is the shown one with new dates: the customer can have postponed it, or the shop can have
   * updated its estimate.
   */
  private hasMoved({ batchMembership }: SubscriptionWinesResponse): boolean {
    const { batchRun, postponeDates = [] } = this.shown?.batchMembership ?? {};
    const { batchRun: latestRun, postponeDate } = batchMembership ?? {};
    if (postponeDate !== undefined) return postponeDates.includes(postponeDate);
    const previousStart = batchRun?.estimatedDeliveryRangeFrom ?? this.orderDate;
    return (
      Math.abs(Number(previousStart) - Number(latestRun?.estimatedDeliveryRangeFrom)) < maxDateShift
    );
  }
}
