import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/** Returns the subscription's due date, which identifies the next case until that case has its own delivery dates. */
const orderDateOf = (nextCase: SubscriptionWinesResponse | undefined) =>
  nextCase?.customerSubscription?.updateRequest?.nextOrderDueDate;

function hasOwnDates({ batchMembership, caseSkipped }: SubscriptionWinesResponse): boolean {
  const { batchRun, postponeDate } = batchMembership ?? {};
  return !caseSkipped && (postponeDate ?? batchRun?.estimatedDeliveryRangeFrom) !== undefined;
}

/**
 * How far an estimated delivery date can move, in milliseconds. A larger difference means another case, since cases are
 * at least a month apart.
 */
const maxDateShift = 14 * 24 * 60 * 60 * 1000;

/**
 * The next case that the customer saw when making a change. Before the change is sent, `isStillNext` checks that no
 * other case has become the next one.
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
   * True if the reloaded case is the one that the customer saw, but with new dates. The customer can have postponed the
   * case, or the shop can have updated the estimate.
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
