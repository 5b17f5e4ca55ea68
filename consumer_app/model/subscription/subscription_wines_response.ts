import { FormatService } from '../../services/format_service';
import { WineStyleService } from '../../services/wine_style_service';
import { list, record } from '../../shared/json_model';
import { sharedSubscriptionTexts as texts } from '../../strings/uk/shared_subscription_texts';
import { fill } from '../../shared/fill';
import type { WineStyle } from '../wine_profile/wine_style';
import { CancellationReason } from './cancellation_reason';
import { NextCase } from './next_case';
import { OrderTracking } from './order_tracking';
import { Subscription } from './subscription';

/** The next case of a subscription: its status, its wines and the changes that are still possible. */
export class SubscriptionWinesResponse extends NextCase.with({
  orderTracking: record(() => OrderTracking),
  subscription: record(() => Subscription),
  cancellationReasons: list(record(() => CancellationReason)),
}) {
  /** True if the wines have been chosen, and the customer can still change them. */
  get caseVisible(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'VISIBLE';
  }

  /** True while the shop assembles the case. `editPanelFor` returns no panels during that time. */
  get casePending(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'PENDING';
  }

  /**
   * True while the next case has its own address and card, which can still be changed. A change of the subscription's
   * address or card doesn't affect them.
   */
  get canChangeCaseDelivery(): boolean {
    return this.caseVisible || this.casePending;
  }

  get casePostponed(): boolean {
    return this.batchMembership?.statusCode === 'P';
  }

  get isOnItsWay(): boolean {
    return (this.orderTracking?.trackingUrls?.length ?? 0) > 0;
  }

  get canSkipSubscription(): boolean {
    return !this.caseLocked && !this.caseSkipped && !this.casePostponed;
  }

  get canPostponeSubscription(): boolean {
    return (
      !this.caseLocked &&
      (this.batchMembership?.postponeDates?.length ?? 0) > 0 &&
      this.subscription?.subscriptionAttributes?.allowPostpone === true &&
      this.caseVisible &&
      !this.caseSkipped
    );
  }

  get canUnskipSubscription(): boolean {
    return this.caseSkipped && !this.caseVisible;
  }

  /** Returns the number of bottles of each style, in the order in which the styles first appear. */
  buildCaseOverview(): Map<WineStyle | undefined, number> | undefined {
    const lines = this.batchCase?.batchCaseLines;
    if (!lines) return undefined;
    const counts = new Map<WineStyle | undefined, number>();
    for (const line of lines) {
      const isCase = (line.caseContents?.length ?? 0) > 0;
      const bottles = isCase ? line.caseContents! : line.product ? [line] : [];
      for (const { product, quantity = 1 } of bottles) {
        const style = product && WineStyleService.instance().styleFromParam(product.wineStyle);
        counts.set(style, (counts.get(style) ?? 0) + quantity);
      }
    }
    return counts;
  }

  get formattedNextOrderDueDateShortenedEstimatedRange(): string | undefined {
    return this.nextOrderDueDateIn(FormatService.instance().shortDateMonthYear);
  }

  get friendlyNextCaseText(): string | undefined {
    const date = this.formattedNextOrderDueDateShortenedEstimatedRange;
    if (date === undefined) return undefined;
    const isEstimated = this.batchMembership?.batchRun?.estimatedDeliveryRangeFrom !== undefined;
    const isMonthly = this.customerSubscription?.isWineCellaro === true && !isEstimated;
    return fill(isMonthly ? texts.nextCaseByEndOf : texts.nextCase, { date });
  }
}
