import { FormatService } from '../../services/format_service';
import { WineStyleService } from '../../services/wine_style_service';
import { jsonModel, list, record } from '../../shared/json_model';
import type { Format } from '../../shared/number_format';
import { subscriptionTerms as texts } from '../../strings/uk/subscription_terms';
import { fill } from '../../strings_config';
import type { Product } from '../product/product';
import type { WineStyle } from '../wine_profile/wine_style';
import { BatchCase } from './batch_case';
import { BatchMembership } from './batch_membership';
import { CancellationReason } from './cancellation_reason';
import { CustomerSubscription } from './customer_subscription';
import { OrderTracking } from './order_tracking';
import { Subscription } from './subscription';

const written = (text: string | undefined) => (text?.trim() ? text : undefined);

/** The next case of one subscription: where it stands, what is in it, and what can still be done. */
export class SubscriptionWinesResponse extends jsonModel({
  batchMembership: record(() => BatchMembership),
  batchCase: record(() => BatchCase),
  orderTracking: record(() => OrderTracking),
  customerSubscription: record(() => CustomerSubscription),
  subscription: record(() => Subscription),
  cancellationReasons: list(record(() => CancellationReason)),
}) {
  /** The wines are chosen, and the customer can still change them. */
  get caseVisible(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'VISIBLE';
  }

  /** Nothing can be changed any more. */
  get caseLocked(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'LOCKED';
  }

  /** It is being prepared, and its settings rest for a while. */
  get casePending(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'PENDING';
  }

  get caseSkipped(): boolean {
    return this.customerSubscription?.skipped === true || this.batchMembership?.statusCode === 'S';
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

  get nextCaseReady(): boolean {
    return !this.caseLocked && (this.batchCase?.batchCaseLines?.length ?? 0) > 0;
  }

  get freeBottle(): Product | undefined {
    return this.batchCase?.batchCaseLines?.find(({ free }) => free)?.product;
  }

  /** How many bottles there are of each style, in the order in which the styles first appear. */
  buildCaseOverview(): Map<WineStyle | undefined, number> | undefined {
    const lines = this.batchCase?.batchCaseLines;
    if (!lines) return undefined;
    const counts = new Map<WineStyle | undefined, number>();
    for (const line of lines) {
      const isCase = (line.caseContents?.length ?? 0) > 0;
      const bottles = isCase ? line.caseContents! : line.product ? [line] : [];
      for (const { product, quantity = 0 } of bottles) {
        const style = product && WineStyleService.instance().styleFromParam(product.wineStyle);
        counts.set(style, (counts.get(style) ?? 0) + quantity);
      }
    }
    return counts;
  }

  get formattedNextOrderDueDate(): string | undefined {
    return this.getFormattedNextOrderDueDate(FormatService.instance().longDate);
  }

  get formattedNextOrderDueDateShortenedEstimatedRange(): string | undefined {
    return this.getFormattedNextOrderDueDate(FormatService.instance().shortDateMonthYear);
  }

  get friendlyNextCaseText(): string | undefined {
    const date = this.formattedNextOrderDueDateShortenedEstimatedRange;
    if (date === undefined) return undefined;
    const isEstimated = this.batchMembership?.batchRun?.estimatedDeliveryRangeFrom !== undefined;
    const isMonthly = this.customerSubscription?.isWineCellaro === true && !isEstimated;
    return fill(isMonthly ? texts.nextCaseByEndOf : texts.nextCase, { date });
  }

  /** The best that is known: a range of days in this format, else a day, a month or the back end's words. */
  private getFormattedNextOrderDueDate(format: Format<Date>): string | undefined {
    const { longDate, longMonthYear } = FormatService.instance();
    const { nextOrderDueDate, subscriptionProductPricing } = this.customerSubscription ?? {};
    const { successiveBatchDate, nextBatchDate } =
      subscriptionProductPricing?.subscriptionProductMetadata ?? {};
    if (this.caseSkipped && written(successiveBatchDate)) return successiveBatchDate;

    const { batchRun, convertedPostponeDate } = this.batchMembership ?? {};
    if (convertedPostponeDate) return longDate.format(convertedPostponeDate);
    const { estimatedDeliveryRangeFrom: from, estimatedDeliveryRangeTo: to } = batchRun ?? {};
    if (from && to) return `${format.format(from)} - ${format.format(to)}`;
    if (nextOrderDueDate) return longMonthYear.format(nextOrderDueDate);
    return written(nextBatchDate);
  }
}
