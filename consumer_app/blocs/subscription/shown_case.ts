import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/** Until a case has days of its own, its subscription tells when it is due. That day stays while the case is made up. */
const orderDateOf = (nextCase: SubscriptionWinesResponse | undefined) =>
  nextCase?.customerSubscription?.updateRequest?.nextOrderDueDate;

function hasOwnDays({ batchMembership, caseSkipped }: SubscriptionWinesResponse): boolean {
  const { batchRun, postponeDate } = batchMembership ?? {};
  return !caseSkipped && (postponeDate ?? batchRun?.estimatedDeliveryRangeFrom) !== undefined;
}

/** No subscription sends two cases so close to each other. */
const twoWeeks = 14 * 24 * 60 * 60 * 1000;

/** The case that the customer sees when they change it. Its records can be those of the next one by the time of the change. */
export class ShownCase {
  /** As the customer reads it. */
  readonly date: string | undefined;
  readonly isLocked: boolean;
  private readonly orderDate: number | undefined;

  constructor(private readonly shown: SubscriptionWinesResponse | undefined) {
    this.date = shown?.formattedNextOrderDueDate;
    this.isLocked = shown?.caseLocked ?? false;
    this.orderDate = shown && hasOwnDays(shown) ? undefined : orderDateOf(shown);
  }

  isStillNext(latest: SubscriptionWinesResponse): boolean {
    return (
      !this.shown ||
      latest.formattedNextOrderDueDate === this.date ||
      (this.orderDate !== undefined && orderDateOf(latest) === this.orderDate) ||
      this.hasMoved(latest)
    );
  }

  /** The customer can have postponed it since, and the shop can know its days better. */
  private hasMoved({ batchMembership }: SubscriptionWinesResponse): boolean {
    const { batchRun, postponeDates = [] } = this.shown?.batchMembership ?? {};
    const { batchRun: latestRun, postponeDate } = batchMembership ?? {};
    if (postponeDate !== undefined) return postponeDates.includes(postponeDate);
    const from = batchRun?.estimatedDeliveryRangeFrom ?? this.orderDate;
    return Math.abs(Number(from) - Number(latestRun?.estimatedDeliveryRangeFrom)) < twoWeeks;
  }
}
