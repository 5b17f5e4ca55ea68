import { FormatService } from '../../services/format_service';
import { jsonModel, record } from '../../shared/json_model';
import type { Format } from '../../shared/number_format';
import type { Product } from '../product/product';
import { BatchCase } from './batch_case';
import { BatchMembership } from './batch_membership';
import { CustomerSubscription } from './customer_subscription';

const undefinedIfBlank = (text: string | undefined) => (text?.trim() ? text : undefined);

/** The next case of a subscription. Contains only the data for the home tab, because it is parsed at launch. */
export class NextCase extends jsonModel({
  batchMembership: record(() => BatchMembership),
  batchCase: record(() => BatchCase),
  customerSubscription: record(() => CustomerSubscription),
}) {
  /** True if the case can no longer be changed. */
  get caseLocked(): boolean {
    return this.batchMembership?.batchRun?.casesStatusCode === 'LOCKED';
  }

  get caseSkipped(): boolean {
    return this.customerSubscription?.skipped === true || this.batchMembership?.statusCode === 'S';
  }

  get nextCaseReady(): boolean {
    return !this.caseLocked && (this.batchCase?.batchCaseLines?.length ?? 0) > 0;
  }

  get freeBottle(): Product | undefined {
    return this.batchCase?.batchCaseLines?.find(({ free }) => free)?.product;
  }

  get formattedNextOrderDueDate(): string | undefined {
    return this.nextOrderDueDateIn(FormatService.instance().longDate);
  }

  /**
   * Returns when the next case is due: a day, a range of days, a month, or a text from the back end. `format` formats
   * the days of a range.
   */
  nextOrderDueDateIn(format: Format<Date>): string | undefined {
    const { longDate, longMonthYear } = FormatService.instance();
    const { nextOrderDueDate, subscriptionProductPricing } = this.customerSubscription ?? {};
    const { successiveBatchDate, nextBatchDate } =
      subscriptionProductPricing?.subscriptionProductMetadata ?? {};
    if (this.caseSkipped && undefinedIfBlank(successiveBatchDate)) return successiveBatchDate;

    const { batchRun, convertedPostponeDate } = this.batchMembership ?? {};
    if (convertedPostponeDate) return longDate.format(convertedPostponeDate);
    const { estimatedDeliveryRangeFrom: from, estimatedDeliveryRangeTo: to } = batchRun ?? {};
    if (from && to) return `${format.format(from)} - ${format.format(to)}`;
    if (nextOrderDueDate) return longMonthYear.format(nextOrderDueDate);
    return undefinedIfBlank(nextBatchDate);
  }
}
